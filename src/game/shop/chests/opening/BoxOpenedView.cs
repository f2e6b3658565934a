/*
 * Builds the chest opening screen once for a menu and wires its parts together. The element tree
 * goes into the menu with a BoxOpenedBehaviour that receives the views it drives. The item that
 * AddScreen returns then links the rest: its visibility switches the 3D stage and its camera and
 * hides the menu's header, and the listener on the services passes it each opened box. RewardCard
 * is the factory that the summary panel calls for its cards.
 */
using Game.Content;
using Game.Menu;
using Game.Ui;

namespace Game.Shop;

/// <summary>The interface over the <see cref="ChestStage"/>: the large card, the summary, and what a tap will do.</summary>
public static class BoxOpenedView
{
    public static void AddTo(MenuFrame menu)
    {
        var stage = new ChestStage();
        var card = LootCardView.Build(stage);
        // Columns and cell size are left out here because RewardPanelBehaviour sets them as cards
        // arrive. Ten columns give 1800 / 10 - 22 = 158 units of width, the 22 being this gap.
        var cards = new Grid("Rewards") { Y = -60, Gap = new(22, 26), FitWidth = true, FitHeight = true, BlocksTouches = false };
        var advert = new PlateButton("Bonus", Style.Main)
        {
            Anchor = Anchor.Top, AnchoredPosition = new(-560, -Style.ScreenMargin), Size = new(640, 104), IconSide = 72,
            Picture = Pictures.Currencies[Currency.Ads],
        };
        var summary = new Element("Summary") { Anchor = Anchor.Fill, Active = false, Children = { cards, advert } };
        var hint = new Heading("Hint")
        {
            Anchor = Anchor.Bottom, Y = 44, Size = new(1100, 64), Align = Align.Middle, FontSize = 40, MinFontSize = Style.TextSize,
            Color = Style.Gold, Wraps = false, BlocksTouches = false,
        };
        var skip = new PlateButton("Skip all", Style.Quiet)
        {
            Anchor = Anchor.TopRight, AnchoredPosition = new(-Style.ScreenMargin), Size = new(340, 84),
            Text = GetString("Skip all").ToUpper(),
        };
        var next = new Button("Next") { Anchor = Anchor.Fill, TakesEveryPress = true };
        // The button that fills the window comes first, beneath the others, so a tap on "Skip all"
        // or the advert does not land on it.
        var screen = new Element("Chest opening") { Anchor = Anchor.Fill, Children = { next, card.Object, summary, hint, skip } };
        skip.Add(new KeyClick(GameAction.Back));
        next.Add(new KeyClick(GameAction.Confirm));
        // Back belongs to "Skip all" while that button is active. Once it is hidden, holding Back
        // counts as a press on this button, as Space does at any time.
        next.Add(new KeyFinger(() => Keyboard.IsPressed(KeyCode.Space) || !skip.Active && KeyBindings.IsPressed(GameAction.Back)));

        var item = menu.AddScreen(screen, new BoxOpenedBehaviour
        {
            Parent = menu.Navigation, HideBackButton = true,
            LootCardBehaviour = card, BoxModelSelectedBehaviour = stage.Add(new BoxModelSelectingBehaviour { Stage = stage }),
            RewardPanel = cards.Add(new RewardPanelBehaviour { ContentLayout = cards, CardTemplate = RewardCard }), Summary = summary,
            HintText = hint, ShowNextCardButton = next, ShowAdButton = advert, SkipAllButton = skip,
        });
        // OnOpen makes the stage inactive from the start, so it is switched on only when the
        // screen is enabled.
        stage.Add(new MenuCameraEnabledBehaviour { CurrentCamera = stage.Camera, ExtraItem = stage, NavifationItem = item, OnOpen = true });
        menu.World.Children.Add(stage);
        menu.Header.Add(new EnabledDependsOfNavigationItemBehaviour(activeWhenOpen: false, item));
        menu.Services.Add(new InitiatorOpeningBoxBehaviour(item));
    }

    /// <summary>
    /// Leaves count, picture and colours empty, since CardRewardBehaviour.Initialize sets them for
    /// each item. The children are anchored with offsets and have no fixed size, so they follow
    /// whatever cell size the grid gives the card.
    /// </summary>
    static CardRewardBehaviour RewardCard()
    {
        Image shine, picture;
        Element grid;
        Heading count;
        var card = new Plate("Reward")
        {
            HasOwnLayer = true,
            Children =
            {
                (grid = LootCardView.BlueprintGrid()),
                (shine = new("Shine") { Anchor = Anchor.Fill, OffsetMin = new(0, 44), Sprite = Sunburst.White }),
                (picture = new IconView("Picture", null, 0, Color.White)
                {
                    Anchor = Anchor.Fill, OffsetMin = new(14, 60), OffsetMax = new(-14, -14),
                }),
                (count = new("Count")
                {
                    Anchor = Anchor.BottomEdge, OffsetMin = new(6, 12), OffsetMax = new(-6, 72), Align = Align.Middle,
                    FontSize = 46, MinFontSize = Style.SmallSize, Wraps = false,
                }),
            },
        };
        return card.Add(new CardRewardBehaviour
        {
            CountText = count, CardImage = picture, BackgroundImage = card, ShineImage = shine, Grid = grid,
        });
    }
}
