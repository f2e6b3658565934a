/*
 * Writes the menu's fixed captions through set-only properties: assigning a label looks up an
 * English key with GetString, upper-cases the result in nearly all cases and puts it in the
 * label's Text. Nothing is stored, so a label keeps its text after a change of language until it
 * is assigned again. Builders such as HomeView and ClassicView hand in their labels while they put
 * the menu together. The setters don't depend on one another, so they can run in any order, and a
 * label that is never handed in is simply not written by this class.
 */
namespace Game.Menu;

/// <summary>The menu's fixed captions. A screen hands in its label when it builds it, and the label is written once.</summary>
public sealed class UiTextBehaviour : Component
{
    // ---- screen titles

    public Label CustomizeTitleText { set => value.Text = GetString("Customization").ToUpper(); }
    /// <summary>
    /// The title is looked up as "Armory", while ArsenalText uses "Arsenal". They are separate
    /// keys, so changing one translation leaves the other caption as it was.
    /// </summary>
    public Label CollectionTitleText { set => value.Text = GetString("Armory").ToUpper(); }
    public Label ShopTitleText { set => value.Text = GetString("Shop").ToUpper(); }
    /// <summary>
    /// Upper-casing has to follow the lookup, because "SETTINGS" would be a different key. ToUpper
    /// uses the current culture, so under Turkish rules the "i" of an untranslated "Settings"
    /// becomes a dotted capital.
    /// </summary>
    public Label SettingsTitleText { set => value.Text = GetString("Settings").ToUpper(); }
    public Label ProfileTitleText { set => value.Text = GetString("Profile").ToUpper(); }
    public Label LeaderboardTitleText { set => value.Text = GetString("Leaderboard").ToUpper(); }
    public Label TutorialTitleText { set => value.Text = GetString("Tutorial").ToUpper(); }
    public Label LevelProgressTitleText { set => value.Text = GetString("Level rewards").ToUpper(); }
    public Label OlympiadTitleText { set => value.Text = GetString("Olympiad").ToUpper(); }
    /// <summary>
    /// Shares its key with SkillsText, so one translation has to fit both a screen title and a
    /// button of the classic bar.
    /// </summary>
    public Label SuperAbilitiesTitleText { set => value.Text = GetString("Skills").ToUpper(); }
    public Label CharacterCreationTitleText { set => value.Text = GetString("Character creation").ToUpper(); }

    // ---- first view

    public Label StoreTextV1 { set => value.Text = GetString("Store").ToUpper(); }
    /// <summary>
    /// One assignment reaches one label, so two store captions need two setters. ClassicView hands
    /// its store tab to StoreTextV1; HomeView hands the caption of its shop tile to this one in
    /// both layouts, even though ClassicView hides that tile.
    /// </summary>
    public Label StoreTextV2 { set => value.Text = GetString("Store").ToUpper(); }
    public Label BonusesText { set => value.Text = GetString("Bonuses").ToUpper(); }
    /// <summary>
    /// ClassicView assigns this together with BonusesText, SkillsText and TapToCustomizeText, and
    /// it does so after its early return for the hub town. With a town, that class leaves all four
    /// unassigned.
    /// </summary>
    public Label ArsenalText { set => value.Text = GetString("Arsenal").ToUpper(); }
    public Label FriendsText { set => value.Text = GetString("Friends").ToUpper(); }
    public Label SkillsText { set => value.Text = GetString("Skills").ToUpper(); }
    public Label PlayTextV1 { set => value.Text = GetString("Play").ToUpper(); }
    public Label PlayTextV2 { set => value.Text = GetString("Play").ToUpper(); }
    public Label TapToCustomizeText { set => value.Text = GetString("Tap to customize").ToUpper(); }

    // ---- armory, shop, rewards and season

    public Label CardsAllText { set => value.Text = GetString("All").ToUpper(); }
    /// <summary>
    /// The whole sentence is the lookup key. Rewording it here asks for a different entry, so the
    /// translations must change with it.
    /// </summary>
    public Label AdsText { set => value.Text = GetString("Any single in-app purchase will disable implicit ads").ToUpper(); }
    public Label DailyButtonText { set => value.Text = GetString("Daily").ToUpper(); }
    public Label SubButtonText { set => value.Text = GetString("Booster").ToUpper(); }
    public Label NewcomerButtonText { set => value.Text = GetString("Newcomer").ToUpper(); }
    public Label SeasonButtonText { set => value.Text = GetString("Season").ToUpper(); }
    public Label TaskButtonText { set => value.Text = GetString("Tasks").ToUpper(); }
    /// <summary>
    /// The colon is added after the lookup, giving "SEASON TIME LEFT:" for the English text. A
    /// translation that ends in its own colon would show two.
    /// </summary>
    public Label PassTimeText { set => value.Text = GetString("Season time left").ToUpper() + ":"; }

    // ---- settings and profile

    public Label AccountTitleText { set => value.Text = GetString("Account").ToUpper(); }
    public Label GameTitleText { set => value.Text = GetString("Game").ToUpper(); }
    /// <summary>
    /// Go by the key rather than the property name when looking for the translation: this caption
    /// is "Sounds".
    /// </summary>
    public Label EffectsText { set => value.Text = GetString("Sounds").ToUpper(); }
    public Label VibrationText { set => value.Text = GetString("Vibration").ToUpper(); }
    public Label BloodText { set => value.Text = GetString("Blood").ToUpper(); }
    public Label FastSettingText { set => value.Text = GetString("Fast").ToUpper(); }
    public Label NormalSettingText { set => value.Text = GetString("Normal").ToUpper(); }
    public Label ImprovedSettingText { set => value.Text = GetString("Improved").ToUpper(); }
    /// <summary>
    /// The caption is "Defaults", unlike the three quality names above, whose keys match their
    /// property names.
    /// </summary>
    public Label AutoSettingText { set => value.Text = GetString("Defaults").ToUpper(); }
    public Label FixedJoystickText { set => value.Text = GetString("Fixed joystick").ToUpper(); }
    /// <summary>
    /// Keeps the case of the translation, as NotEnoughCharactersText and CoopModeBodyText do. These
    /// three are full sentences; the other setters upper-case their text.
    /// </summary>
    public Label FixedJoystickNoticeText { set => value.Text = GetString("Enable to fix joystick positions"); }
    public Label GraphicQuality { set => value.Text = GetString("Graphic quality").ToUpper(); }
    public Label EnterNameText { set => value.Text = GetString("Enter name").ToUpper(); }

    // ---- chests

    public Label SkipPopupTitle { set => value.Text = GetString("Do you want skip time?").ToUpper(); }
    public Label SkipOpenNowButtonText { set => value.Text = GetString("Open now").ToUpper(); }
    /// <summary>
    /// Only the unit is translated: "Min" gives "-30 MIN" in English. The number is a literal, so
    /// it must be edited by hand if the skipped time changes.
    /// </summary>
    public Label SkipTimeButtonText { set => value.Text = "-30 " + GetString("Min").ToUpper(); }
    public Label SkipTimeUnlockText { set => value.Text = GetString("Unlock now").ToUpper(); }
    public Label BuyBoxBucksText { set => value.Text = GetString("Bucks").ToUpper(); }
    public Label BuyBoxBlueprintsText { set => value.Text = GetString("Blueprints total").ToUpper(); }
    public Label BuyBoxContaintsText { set => value.Text = GetString("Contains at least").ToUpper(); }
    public Label BuyBoxUncommonText { set => value.Text = GetString("Uncommon").ToUpper(); }
    public Label BuyBoxRareText { set => value.Text = GetString("Rare").ToUpper(); }

    // ---- boards

    public Label OlympiadHeroesText { set => value.Text = GetString("Olympiad").ToUpper(); }
    /// <summary>
    /// HomeView hands in the caption of its rail button. The key is shared with OlympiadTitleText
    /// and OlympiadHeroesText, so a translation has to be short enough for the button as well.
    /// </summary>
    public Label OlympiadButtonText { set => value.Text = GetString("Olympiad").ToUpper(); }
    public Label RewardsButtonText { set => value.Text = GetString("Rewards and Rules").ToUpper(); }
    public Label OlympiadCurrentText { set => value.Text = GetString("Current Period").ToUpper(); }
    /// <summary>
    /// The "Heroes" caption is written here, while OlympiadHeroesText writes "Olympiad". Check the
    /// keys before moving a label from one setter to the other.
    /// </summary>
    public Label OlympiadPreviousText { set => value.Text = GetString("Heroes").ToUpper(); }
    public Label OlympiadPlaceText { set => value.Text = GetString("Place").ToUpper(); }
    public Label OlympiadNameText { set => value.Text = GetString("Name").ToUpper(); }
    public Label OlympiadLevelText { set => value.Text = GetString("Level").ToUpper(); }
    public Label OlympiadPointsText { set => value.Text = GetString("Points").ToUpper(); }
    public Label OlympiadInfoText { set => value.Text = GetString("Info").ToUpper(); }
    public Label WorldText { set => value.Text = GetString("World").ToUpper(); }
    public Label CountryText { set => value.Text = GetString("Country").ToUpper(); }
    public Label WeeklyText { set => value.Text = GetString("Weekly").ToUpper(); }
    /// <summary>
    /// Writes "Place", the same key as OlympiadPlaceText. The caption "Rating" comes from
    /// StatisticText, so swapping the two labels would swap the headings of their columns.
    /// </summary>
    public Label RatingText { set => value.Text = GetString("Place").ToUpper(); }
    /// <summary>
    /// Uses "Nickname", whereas OlympiadNameText and FriendColumNameText use "Name". A change to
    /// one key therefore doesn't reach all the name captions.
    /// </summary>
    public Label NameText { set => value.Text = GetString("Nickname").ToUpper(); }
    public Label LevelText { set => value.Text = GetString("Level").ToUpper(); }
    public Label StatisticText { set => value.Text = GetString("Rating").ToUpper(); }

    // ---- friends and parties

    public Label FriendInviteTitleText { set => value.Text = GetString("Invite friend").ToUpper(); }
    public Label FriendOkayButtonText { set => value.Text = GetString("Okay").ToUpper(); }
    /// <summary>
    /// Three setters share the key "Add new friend": this one, FriendNewTitleText and
    /// FriendAddNewFriendText. Each writes its own label, but a new translation changes all three.
    /// </summary>
    public Label FriendNewInviteTitleText { set => value.Text = GetString("Add new friend").ToUpper(); }
    public Label FriendNopeButtonText { set => value.Text = GetString("Nope").ToUpper(); }
    public Label FriendSureButtonText { set => value.Text = GetString("Sure").ToUpper(); }
    public Label FriendNewTitleText { set => value.Text = GetString("Add new friend").ToUpper(); }
    public Label FriendAddButtonText { set => value.Text = GetString("Invite").ToUpper(); }
    public Label FriendAddOkayButtonText { set => value.Text = GetString("Okay").ToUpper(); }
    public Label FriendAddRetryButtonText { set => value.Text = GetString("Retry").ToUpper(); }
    public Label FriendCodeText { set => value.Text = GetString("Friend code").ToUpper(); }
    /// <summary>
    /// The three dots belong to the key, so they must stay in the lookup text and each translation
    /// decides whether to show them.
    /// </summary>
    public Label FriendEnterCodePlaceholderText { set => value.Text = GetString("Enter friend code...").ToUpper(); }
    public Label NotEnoughCharactersText { set => value.Text = GetString("You have entered not enough characters"); }
    public Label FriendAddNewFriendText { set => value.Text = GetString("Add new friend").ToUpper(); }
    public Label FriendTitleViewText { set => value.Text = GetString("Friends").ToUpper(); }
    public Label FriendColumNameText { set => value.Text = GetString("Name").ToUpper(); }
    public Label FriendColumLevelText { set => value.Text = GetString("Level").ToUpper(); }
    public Label FriendColumRatingText { set => value.Text = GetString("Rating").ToUpper(); }
    public Label FriendColumActionText { set => value.Text = GetString("Actions").ToUpper(); }
    public Label CancelInviteToPartyText { set => value.Text = GetString("Cancel").ToUpper(); }
    public Label CoopModeTitleText { set => value.Text = GetString("Choose a partner").ToUpper(); }
    public Label CoopModeBodyText { set => value.Text = GetString("Choose who you want to play with"); }
    public Label CoopModeRandomText { set => value.Text = GetString("Random").ToUpper(); }
    /// <summary>
    /// The singular "Friend" is a key of its own, apart from the "Friends" of FriendsText and
    /// FriendTitleViewText.
    /// </summary>
    public Label CoopModeFriendText { set => value.Text = GetString("Friend").ToUpper(); }

    // ---- tutorial

    public Label GotItText { set => value.Text = GetString("Got it").ToUpper(); }
    public Label MoveTutorialText { set => value.Text = GetString("Move").ToUpper(); }
    public Label ShootTutorialText { set => value.Text = GetString("Shoot").ToUpper(); }
    public Label LootTutorialText { set => value.Text = GetString("Find items").ToUpper(); }
    public Label CraftTutorialText { set => value.Text = GetString("Craft new weapons").ToUpper(); }
    /// <summary>
    /// The bonus of 20% is part of the key and isn't read from the battle's rules. If the damage
    /// bonus changes, this text and its translations have to be changed too.
    /// </summary>
    public Label ShootControlTutorialText1 { set => value.Text = GetString("Pull for aiming fire (+ 20% to damage)").ToUpper(); }
    public Label ShootControlTutorialText2 { set => value.Text = GetString("Press 1 time for a single shot").ToUpper(); }
    public Label ShootControlTutorialText3 { set => value.Text = GetString("Press and hold for auto attack").ToUpper(); }
}
