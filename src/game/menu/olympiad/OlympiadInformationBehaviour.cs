/*
 * Drives a screen with two tabs, the rules and the prizes. The texts and button actions are set
 * once on creation, while the prize rows wait until Initialize brings a table. Opening a tab
 * switches both panels and both buttons together and then opens the screen, so the same methods
 * serve the board and the tab buttons. Rows are made through AddRewardCell, which leaves their
 * look to the view.
 */
using Game.Backend;
using Game.Progression;
using Game.Ui;

namespace Game.Menu;

/// <summary>Explains the olympiad's rules and lists its prizes. The board hands it the prize table and opens one of its two tabs.</summary>
public sealed class OlympiadInformationBehaviour : Component
{
    /// <summary>
    /// Tags put around words through the placeholders of the translated sentences; each opening
    /// colour needs its End.
    /// </summary>
    const string Blue = "<color=#6CC4FF>", Yellow = "<color=#FFC93C>", End = "</color>";

    OlympiadPlaces[]? rewards;
    /// <summary>
    /// Keeps repeated calls of Initialize from adding the rows twice.
    /// </summary>
    bool areCellsFilled;

    public required UiNavogationItemBehaviour NavigationItem { get; init; }
    public required SceneObject RulesPanel { get; init; }
    public required SceneObject RewardsPanel { get; init; }
    public required Label RulesTitleText { get; init; }
    public required IReadOnlyList<Label> RulesText { get; init; }
    public required MenuButton RulesButton { get; init; }
    public required MenuButton RewardsButton { get; init; }

    /// <summary>Leads back to the board.</summary>
    public required MenuButton CloseButton { get; init; }

    public required Func<OlympiadRewardCell> AddRewardCell { get; init; }

    public bool Initialized => rewards != null;

    public void Initialize(OlympiadPlaces[]? table)
    {
        // A null table keeps the one already held, so the call can be repeated without data.
        rewards = table ?? rewards;
        InitRewards();
    }

    public void OpenOlympiadRules() => OpenTab(isRules: true);

    public void OpenOlympiadRewards() => OpenTab(isRules: false);

    public void CloseOlympiad() => NavigationItem.Close();

    protected override void Created()
    {
        InitText();
        OnClick(RulesButton, OpenOlympiadRules);
        OnClick(RewardsButton, OpenOlympiadRewards);
        OnClick(CloseButton, CloseOlympiad);
    }

    static void OnClick(MenuButton button, Action action) => button.SetButtonClickAction(() =>
    {
        MenuSound.Play(Sound.ButtonClick);
        action();
    });

    /// <summary>
    /// The panels are switched before the screen opens, so it appears with the right tab. The event
    /// is sent on each call, also when the screen is already open.
    /// </summary>
    void OpenTab(bool isRules)
    {
        RulesPanel.Active = isRules;
        RewardsPanel.Active = !isRules;
        RulesButton.SetSelected(isRules);
        RewardsButton.SetSelected(!isRules);
        AnalyticsWrapper.Event(Analytics.Views.OlympiadRewards, ("source", isRules ? "rules" : "rewards"));
        NavigationItem.Open();
    }

    void InitText()
    {
        // Capitals are applied to the pattern before the tags are inserted, so the tags keep their
        // own case. The placeholders hold only digits and are not affected.
        RulesText[0].Text = string.Format(GetString("Fight in {0}Arena{1} or {2}Duel{3}").ToUpper(), Yellow, End, Blue, End);
        RulesText[1].Text = GetString("Win and get points").ToUpper();
        RulesText[2].Text = string.Format(GetString("Receive rewards when {0}Olympiad{1} is finished").ToUpper(), Yellow, End);
        RulesText[3].Text =
            string.Format(GetString("Reach {0}top 10{1} and become a {2}Olympiad Hero{3}").ToUpper(), Blue, End, Yellow, End);
        RulesTitleText.Text = GetString("Olympiad").ToUpper();
        RulesButton.SetText(GetString("Rules").ToUpper());
        RewardsButton.SetText(GetString("Rewards").ToUpper());
        CloseButton.SetText(GetString("Leaderboard").ToUpper());
    }

    void InitRewards()
    {
        // Returning on null leaves the flag unset, so a table that arrives later still fills the
        // list.
        if (rewards == null || areCellsFilled) return;
        areCellsFilled = true;
        foreach (var band in rewards) AddRewardCell().Initialize(band);
    }
}
