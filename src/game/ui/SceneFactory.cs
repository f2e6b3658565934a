namespace Game.Ui;

public static partial class SceneFactory
{
    /// <summary>None while the active scene is none of ours.</summary>
    public static SceneType ActiveType =>
        Array.Find(Enum.GetValues<SceneType>(), type => type.ToString() == Scenes.Active?.Name);
}
