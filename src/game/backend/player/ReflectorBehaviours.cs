using Game.Ui;


namespace Game.Backend;

/// <summary>The base of views bound to the <see cref="MetaPlayer"/>.</summary>
public abstract class MetaReflectorBehaviour : BaseDataReflectorBehaviour<MetaPlayer>
{
    public override MetaPlayer Player => Manager.MetaPlayer;
    protected static MetaManager Manager => MetaManager.Instance;
}

/// <summary>The base of views bound to one property of the <see cref="MetaPlayer"/>.</summary>
public abstract class MetaPropertyReflectorBehaviour<T> : BasePropertyReflectorBehaviour<MetaPlayer, T>
{
    public override MetaPlayer Player => Manager.MetaPlayer;
    protected static MetaManager Manager => MetaManager.Instance;
}

/// <summary>The base of views bound to the account's preferences.</summary>
public abstract class PlayerPreferencesReflectorBehaviour : BaseDataReflectorBehaviour<PlayerRemoteProps>
{
    public override PlayerRemoteProps Player => Manager.PlayerRemoteProps;
    protected static PlayerPreferencesManager Manager => PlayerPreferencesManager.Instance;
}

/// <summary>The base of views bound to one of the account's preferences.</summary>
public abstract class PlayerPreferencesPropertyReflectorBehaviour<T> : BasePropertyReflectorBehaviour<PlayerRemoteProps, T>
{
    public override PlayerRemoteProps Player => Manager.PlayerRemoteProps;
    protected static PlayerPreferencesManager Manager => PlayerPreferencesManager.Instance;
}
