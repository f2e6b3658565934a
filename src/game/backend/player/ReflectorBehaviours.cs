using Game.Ui;


namespace Game.Backend;

/// <summary>A view of the player.</summary>
public abstract class MetaReflectorBehaviour : BaseDataReflectorBehaviour<MetaPlayer>
{
    public override MetaPlayer Player => Manager.MetaPlayer;
    protected static MetaManager Manager => MetaManager.Instance;
}

/// <summary>A view of one thing about the player.</summary>
public abstract class MetaPropertyReflectorBehaviour<T> : BasePropertyReflectorBehaviour<MetaPlayer, T>
{
    public override MetaPlayer Player => Manager.MetaPlayer;
    protected static MetaManager Manager => MetaManager.Instance;
}

/// <summary>A view of the preferences that are kept with the account.</summary>
public abstract class PlayerPreferencesReflectorBehaviour : BaseDataReflectorBehaviour<PlayerRemoteProps>
{
    public override PlayerRemoteProps Player => Manager.PlayerRemoteProps;
    protected static PlayerPreferencesManager Manager => PlayerPreferencesManager.Instance;
}

/// <summary>A view of one of those preferences.</summary>
public abstract class PlayerPreferencesPropertyReflectorBehaviour<T> : BasePropertyReflectorBehaviour<PlayerRemoteProps, T>
{
    public override PlayerRemoteProps Player => Manager.PlayerRemoteProps;
    protected static PlayerPreferencesManager Manager => PlayerPreferencesManager.Instance;
}
