namespace Game.Menu;

/// <summary>The way into a match: the play button, the mode selection and the overlays of the search.</summary>
public static class PlayFlowView
{
    public static void AddTo(MenuFrame menu)
    {
        var play = PlayButtonView.Build(menu.Texts);
        menu.Home.Children.Add(play.Object);
        var modes = SelectModeView.Build(menu);
        var monitor = FindGameView.Build(play, menu.Texts);
        menu.AddCanvas((Canvas)monitor.Object);
        menu.Services.Add(new MatchSettingsManagerBehaviour());
        menu.Services.Add(new SearchMatchBehaviour { PlayGameButtons = [play.PlayButton], ModeBehaviour = modes });
    }
}
