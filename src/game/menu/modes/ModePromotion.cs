namespace Game.Menu;

/// <summary>The badge on a mode's button that promises a reward. It is hidden until activated.</summary>
public sealed class ModePromotion : Component
{
    public required Label Reward { get; init; }
    public required Label Condition { get; init; }

    public void Activate(string reward, string condition)
    {
        Reward.Text = reward;
        Condition.Text = condition;
        Object.Active = true;
    }
}
