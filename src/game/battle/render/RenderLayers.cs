namespace Game.Battle.Render;

/// <summary>The render layers of a battle.</summary>
public static class RenderLayers
{
    public const int Default = 0;

    /// <summary>Models shown inside the interface. The battle camera does not see them.</summary>
    public const int Preview = 5;

    /// <summary>The local player's figure and weapon, which show as a silhouette through scenery.</summary>
    public const int LocalPlayer = 10;
}
