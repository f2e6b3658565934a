/*
 * AddTo builds the armory screen and registers it with the menu's navigation. One
 * SlotsColectionReflectorBehaviour joins the two halves: its slots are laid out on the left, it is
 * the first filter of the card grid on the right, and its events switch between the grid and the
 * slot prompt. The class tabs share a second filter, which the grid applies after the first.
 */
using Game.Backend;
using Game.Menu;
using Game.Shop;
using Game.Ui;

namespace Game.Loadout;

/// <summary>The armory: the loadout on the left, and the collection with its class filter on the right.</summary>
public static class ArmoryView
{
    const float LoadoutWidth = 580, Gap = 26, TabsHeight = 84;

    static readonly WeaponTypes[] classes =
        [WeaponTypes.Pistol, WeaponTypes.Shotgun, WeaponTypes.Smg, WeaponTypes.Assault, WeaponTypes.Sniper, WeaponTypes.Machinegun];

    public static void AddTo(MenuFrame menu)
    {
        var slots = new SlotsColectionReflectorBehaviour();
        // The slots must exist before Loadout runs, since it places what the list holds at that
        // time. Numbers start at 1 because they are drawn on the empty cards; the list index is
        // one lower.
        for (var i = 1; i <= RemotePrefs.CountSlot; i++) slots.Slots.Add(CardViews.Slot(i, slots));
        var screen = new MenuScreen("Armory") { Body = { Children = { Loadout(menu, slots), Collection(menu, slots) } } };
        screen.Add(new SaveUserPreferencesBehaviour());
        menu.Texts.CollectionTitleText = screen.Title;
        menu.Navigation.CollectionItem = menu.AddScreen(screen, NavigationItems.CollectionScreen);
        // The navigation item must be assigned first, and the match search must already be part of
        // the menu.
        menu.Find<SearchMatchBehaviour>().SlotsPanelItem = menu.Navigation.CollectionItem;
        menu.PreparePictures(TokenTypeExtensions.GetAllRootBlueprints().Select(card => card.Icon));

        // The badges and the match search need the loadout also when the armory was never opened.
        menu.Services.Add(slots);
        menu.Services.Add(new SlotsPlayerPreferencesBehaviour { Slots = slots.Slots });
    }

    static Panel Loadout(MenuFrame menu, SlotsColectionReflectorBehaviour slots)
    {
        // Counted from the bottom, the compare button takes 28 to 100, the consumables 118 to 194,
        // and the slots start at 204. At the top, the title ends at 68 and the slots at 70. A
        // change to one height means moving its neighbours.
        var area = new Element("Slots") { Anchor = Anchor.Fill, OffsetMin = new(16, 204), OffsetMax = new(-16, -70) };
        foreach (var (index, slot) in slots.Slots.Index())
        {
            // Two columns, filled from the upper left. The integer division comes first: index 1
            // gives (0.5, 0.5), the upper right, and index 2 gives (0, 0), the lower left. The
            // area has room for four; index 4 would give y = -0.5, below it.
            var (x, y) = (index % 2 * 0.5f, 0.5f - index / 2 * 0.5f);
            slot.Card.Anchor = Anchor.Fill with { Min = new(x, y), Max = new(x + 0.5f, y + 0.5f) };
            slot.Card.Margin = 12;
            area.Children.Add(slot.Card);
        }
        area.Add(new CloseSlotsFromCardsBehaviour());

        PlateButton medkits = Counter(ProductType.Kit), grenades = Counter(ProductType.Throwable), traps = Counter(ProductType.Trap);
        // ShowCaption returns the button's label, which the behaviour receives as its count text.
        // The same holds for the other two counters.
        medkits.Add(new MedKitButtonBehaviour { CountText = medkits.ShowCaption() });
        grenades.Add(new ThrowableButtonBehaviour { CountText = grenades.ShowCaption() });
        traps.Add(new TrapButtonBehaviour { CountText = traps.ShowCaption() });
        var counters = new Row { Anchor = Anchor.Fill, Gap = 14, Align = Align.Middle, Children = { medkits, grenades, traps } };
        var compare = new PlateButton("Compare") { Anchor = Anchor.Bottom, Y = 28, Size = new(LoadoutWidth - 56, 72) };
        compare.Add(new CardComparisonButtonBehaviour(compare));
        menu.Navigation.CardsCompareButton = compare;
        return new Panel("Loadout")
        {
            Anchor = Anchor.LeftEdge, Width = LoadoutWidth,
            Children =
            {
                new Heading("Title")
                {
                    Anchor = Anchor.Top, Y = -16, Size = new(LoadoutWidth - 56, 52), Align = Align.Middle,
                    Text = GetString("Loadout").ToUpper(),
                },
                area,
                new Plate("Consumables")
                {
                    Anchor = Anchor.Bottom, Y = 118, Size = new(LoadoutWidth - 56, 76), Look = Style.Track with { Radius = 20 },
                    Children = { counters },
                },
                compare,
            },
        };
    }

    /// <summary>The shop's navigation makes it a way to more of the same.</summary>
    static PlateButton Counter(ProductType type) => new($"{type}", Style.Quiet)
    {
        Size = new(156, 72), FontSize = 30, IconSide = 56, Picture = MenuItemStorageBehaviour.GetProductIcon(type, 1),
    };

    static Element Collection(MenuFrame menu, SlotsColectionReflectorBehaviour slots)
    {
        var tabs = new Row("Classes")
        {
            Anchor = Anchor.TopEdge, OffsetMin = new(12, -TabsHeight), OffsetMax = new(-12, 0),
            Gap = 16, ShareLength = true, StretchAcross = true, TakesEveryPress = true,
        };
        // One filter instance serves the tabs, the grid and the scroll reset below; a tab with its
        // own instance would not affect the grid.
        var filter = tabs.Add(new WeaponTypeCardFilterBehaviourBehaviour());
        var all = new PlateButton("All", Style.Quiet);
        all.Add(new FilterButtonBehaviour { Button = all, WeaponType = WeaponTypes.All, Filter = filter });
        menu.Texts.CardsAllText = all.ShowCaption();
        tabs.Children.Add(all);
        foreach (var type in classes) tabs.Children.Add(ClassButton(type, filter));

        // The cell equals the unscaled size of a CardView. Five columns take 5 × 228 + 4 × 19.5 +
        // 2 × 12 = 1242, which limits how wide the loadout may become.
        var grid = new Grid("Cards") { FitHeight = true, Columns = 5, Cell = new(228, 290), Gap = new(19.5f, 26), Padding = 12 };
        // A card must pass both filters to be shown. The templates are called only when the grid
        // needs more views than it has.
        var cards = grid.Add(new CardsReflectorBehaviour
        {
            SlotsTemplate = CardViews.Owned, SlotUnavailableTemplate = CardViews.Unavailable, BlueprintFilters = [slots, filter],
        });
        grid.Add(new CloseSlotsFromCardsBehaviour(cards));
        var list = new ScrollView("List")
        {
            Anchor = Anchor.Fill, OffsetMax = new(0, -TabsHeight - 18), Content = grid,
        };
        // Another class may have far fewer cards, so the list goes back to its start instead of
        // keeping an offset that belonged to the longer one.
        filter.FilterUpdated += () => list.ContentPosition = default;
        var browser = new Element("Browser") { Anchor = Anchor.Fill, Children = { tabs, list } };
        return new Element("Collection")
        {
            Anchor = Anchor.Fill, OffsetMin = new(LoadoutWidth + Gap, 0), Children = { browser, SlotPrompt(slots, browser) },
        };
    }

    /// <summary>
    /// Unlike the tab for all classes, a class tab shows a picture and hands a news mark to its
    /// filter button.
    /// </summary>
    static PlateButton ClassButton(WeaponTypes type, WeaponTypeCardFilterBehaviourBehaviour filter)
    {
        var news = new NewsMark { IsHint = true };
        var button = new PlateButton($"{type}", Style.Quiet)
        {
            Face = { Children = { new IconView("Icon", MenuItemStorageBehaviour.GetWeaponIcon(type), 84, Color.White), news } },
        };
        button.Add(new FilterButtonBehaviour { Button = button, WeaponType = type, Filter = filter, NewObject = news });
        return button;
    }

    /// <summary>Replaces the collection while a card waits for its slot. A click anywhere on it cancels.</summary>
    static Button SlotPrompt(SlotsColectionReflectorBehaviour slots, Element browser)
    {
        // The card lets touches through, so that a press on it reaches the prompt and cancels like
        // a press beside it.
        var card = new CardView("Waiting", 1.4f) { Y = 30, BlocksTouches = false };
        var cancel = new PlateButton("Cancel", Style.Danger) { Y = -270, Size = new(320, 80), Text = GetString("Cancel").ToUpper() };
        var prompt = new Button("SlotPrompt")
        {
            Anchor = Anchor.Fill, Active = false,
            Children =
            {
                new Panel("Ground") { Anchor = Anchor.Fill },
                new Heading("Hint")
                {
                    Y = 320, Size = new(1100, 80), Align = Align.Middle, FontSize = Style.TitleSize, Color = Style.Gold,
                    Text = GetString("Choose a slot").ToUpper(),
                },
                new IconView("plain-arrow", 150, Style.Gold) { AnchoredPosition = new(-340, 30), Angle = -90 },
                card,
                cancel,
            },
        };
        // The base behaviour is enough here, as this card only displays: it has no info panel,
        // lock or options button.
        var waiting = card.Add(new BaseCardBehaviour(card.Parts));
        // The ground and the cancel button are both registered, which is what makes a click
        // anywhere on the prompt count as a cancel.
        slots.UnselectedSlotButtons.AddRange(prompt, cancel);
        // The argument is ignored: whatever slot the event reports, the prompt closes and the grid
        // returns.
        slots.SelectedSlotChanged += _ =>
        {
            prompt.Active = false;
            browser.Opacity = 1;
        };
        // The card is set before the prompt appears, so the previous one never shows. The browser
        // is made transparent but stays active, hence the handler above has to restore its
        // opacity.
        slots.WaitingStarted += blueprint =>
        {
            waiting.SetCard(blueprint);
            prompt.Active = true;
            browser.Opacity = 0;
        };
        return prompt;
    }
}
