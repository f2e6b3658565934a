/*
 * Opens the card of a player from an olympiad row. ShowOlympiadPlayerStats fetches the player,
 * fills the card, and lets DressAs put the other look on the shared model. Undress gives the
 * player's own look back: when the card is disabled, before another dressing, and when preferences
 * are saved while the card is enabled.
 */
using Game.Backend;
using Game.Loadout;
using Game.Menu;
using Game.Progression;
using Game.Ui;

namespace Game.Social;

/// <summary>
/// Another player's card. The mannequin shows the shared player model, so that model wears the other player's outfit and statuses
/// for as long as the card is open.
/// </summary>
public sealed class PlayerInfoBehaviour : Component
{
    /// <summary>
    /// Set only while the model wears another player's look. It holds just the own statuses; the
    /// own outfit is kept by SkinWardrobe.
    /// </summary>
    Meta.Player? savedPlayer;

    public required UiNavogationItemBehaviour NavigationItem { get; init; }
    public required PlayerNameText NickName { get; init; }
    public required Image FlagImage { get; init; }
    public required Label RankText { get; init; }
    public required Image RankImage { get; init; }
    public required PlayerSlotsBehaviour PlayerSlots { get; init; }
    public required (Label Title, Label Text) Level { get; init; }
    public required (Label Title, Label Text) GameCount { get; init; }
    public required (Label Title, Label Text) WinCount { get; init; }

    static MetaPlayer Player => MetaManager.Instance.MetaPlayer;

    public async Task ShowOlympiadPlayerStats(OlympiadPlayer row)
    {
        AnalyticsWrapper.Event(Analytics.Views.PlayerInfo, ("source", $"{row.OlympiadType}"));
        var reply = await Executor.Execute<Meta.AuthResult>(new GetPlayerRequest(row.Id)).WhileBusy().EndWith(this);
        // Without a reply the card stays closed and the model is not touched.
        if (reply?.Player is not { } other) return;

        NickName.Show(other.UserName);
        Level.Text.Text = $"{other.Level}";
        // Games and wins come from the olympiad row, the rest from the fetched player.
        GameCount.Text.Text = $"{row.PlaysCount}";
        WinCount.Text.Text = $"{row.WinsCount}";
        RankImage.Sprite = LevelProgressRoot.Instance.GetRankSpriteByLevel(other.Level);
        RankText.Text = LevelProgressRoot.Instance.GetNameByLevel(other.Level);
        FlagImage.Sprite = MenuItemStorageBehaviour.GetFlagIcon(other.CountryCode);
        PlayerSlots.SetSlots(other);
        // A row of the previous olympiad is shown with a Gold status in place of the fetched ones.
        // Its end is the greatest date there is, so it does not run out while the card is open.
        if (row.OlympiadType == OlympiadType.Previous)
            other.Statuses = [new() { Name = "Gold", FinishAt = DateTime.SpecifyKind(DateTime.MaxValue, DateTimeKind.Utc).ToIsoString() }];
        DressAs(other);
        NavigationItem.Open();
    }

    protected override void Created()
    {
        GameCount.Title.Text = GetString("Played").ToUpper();
        Level.Title.Text = GetString("Level").ToUpper();
        WinCount.Title.Text = GetString("Wins").ToUpper();
    }

    // Whatever saves the preferences meanwhile must not send the other player's outfit.
    protected override void Enabled() => PlayerPreferencesManager.Instance.OnSavePreference += Undress;

    protected override void Disabled()
    {
        PlayerPreferencesManager.Instance.OnSavePreference -= Undress;
        Undress();
    }

    void DressAs(Meta.Player other)
    {
        // If the model still wears another player's look, the own one must come back first, or the
        // lines below would save the other look as the player's own.
        Undress();
        savedPlayer = new() { Statuses = Player.Statuses };
        SkinWardrobe.Save();
        Player.UpdateCustomization(other, fromServer: false);
        Player.UpdateStatuses(other);
    }

    void Undress()
    {
        // Makes repeated calls harmless: after a save of the preferences has undressed the model,
        // closing the card finds nothing to restore.
        if (savedPlayer == null) return;
        SkinWardrobe.ReturnToDefault();
        Player.UpdateStatuses(savedPlayer);
        savedPlayer = null;
    }
}
