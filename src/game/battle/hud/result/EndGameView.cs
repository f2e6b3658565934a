/*
 * Builds the whole end-of-match screen out of the views of its parts and connects them in one
 * EndGameLayout. Each part's Build returns its behaviour, whose View is placed in the tree here,
 * while the behaviour itself goes to the layout. The banner, the bonus and the promotion lie
 * beside the core row, not in it, so they remain usable when the layout hides the core.
 */
using Game.Shop;
using Game.Ui;

namespace Game.Battle.Hud;

/// <summary>The element tree of the end-of-match screen: the player's card on the left, and beside it a column of results.</summary>
public static class EndGameView
{
    /// <summary>The width of the results' column.</summary>
    public const float Width = 1020;

    public static EndGameLayout Build()
    {
        var card = PlayerInfoResultView.Build();
        var info = ResultInfoView.Build();
        // Shares its place in the column with the ordinary result; EndGameLayout renders one of
        // the two, depending on the mode.
        var teamInfo = ResultInfoView.BuildForDeathMatch();
        var rewards = RewardView.Build();
        var promotion = BoosterPromotion.NewView();
        // The booster strip gets the promotion's behaviour for its button, while the promotion's
        // element joins the root below.
        var booster = BoosterView.Build(promotion.Add<BoosterPromotion>());
        var banner = DeathMatchPreviewResultView.Build();
        var bonus = ResultBonusView.Build();
        // Offsets down from the top of the column, set by hand: a change in the height of one part
        // means moving those under it.
        rewards.View.Y = -374;
        booster.View.Y = -706;

        var exit = new PlateButton("Exit") { Size = new(380, 100), FontSize = 40, Text = GetString("Exit").ToUpper() };
        // The width is what the exit button and the gap leave: 1020 - 380 - 28 = 612, so the two
        // fill the column. Without this button, the row's middle alignment centres the exit.
        var restart = new PlateButton("Try again", Style.Main)
        {
            Size = new(Width - exit.Width - 28, 100), FontSize = Style.TitleSize, Text = GetString("Try again").ToUpper(),
        };
        var buttons = new Row("Buttons")
        {
            Anchor = Anchor.BottomEdge, Height = 100, Gap = 28, Align = Align.Middle, Active = false,
            Children = { exit.WithKey(GameAction.Back), restart.WithKey(GameAction.Confirm) },
        };
        var results = new Element("Results")
        {
            Size = new(Width, PlayerInfoResultView.Height), Children = { info.View, teamInfo.View, rewards.View, booster.View, buttons },
        };
        var core = new Row("Core") { Anchor = Anchor.Fill, Gap = 90, Align = Align.Middle, Children = { card.View, results } };
        var backdrop = new Backdrop { Active = false };
        var confetti = new Confetti { Active = false };
        // The children go from back to front: the confetti falls over the backdrop but behind the
        // results, and the promotion comes last to cover everything when opened.
        var view = new Element("End of match")
        {
            Anchor = Anchor.Fill, Active = false, TakesTouches = true,
            Children = { backdrop, confetti, core, banner.View, bonus.View, promotion },
        };
        return view.Add(new EndGameLayout
        {
            PlayerInfoResultLayout = card, BonusBehaviour = bonus, ResultInfoLayout = info, RewardLayout = rewards, BoosterLayout = booster,
            DeathMatchPreviewResultLayout = banner, DeathMatchInfoLayout = teamInfo, Buttons = buttons, ExitButton = exit,
            RestartButton = restart, CoreLayoutsContainer = core, Backdrop = backdrop, Confetti = confetti,
        });
    }
}
