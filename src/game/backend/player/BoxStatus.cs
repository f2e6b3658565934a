namespace Game.Backend;

public enum BoxStatus
{
    /// <summary>Its unlocking has not been started.</summary>
    Lock,
    Processing,
    /// <summary>It can be opened.</summary>
    Unlock,
}
