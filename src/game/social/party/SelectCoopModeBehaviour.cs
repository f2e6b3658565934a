namespace Game.Social;

/// <summary>Asks a duo player whom to play with.</summary>
public abstract class SelectCoopModeBehaviour : Component
{
    /// <summary>Gives one answer: true for a random partner, false for a friend, null when closed without a choice.</summary>
    public abstract IObservable<bool?> StartGameWithOutFriend();
}
