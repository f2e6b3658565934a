namespace Game.Battle.Render;

// A roof above the local player is not drawn, but keeps its shadow.
public sealed partial class RenderPlayer
{
    /// <summary>One entry for each volume that the avatar is in; a roof can have several.</summary>
    readonly List<SceneObject> roofsCache = [];

    public bool IsUnderRoof => roofsCache.Count > 0;

    void EnterRoof(Volume roof)
    {
        if (!IsLocalPlayer) return;
        roofsCache.Add(roof.Object);
        roof.Object.Get<MeshView>()?.Shadows = ShadowMode.Only;
    }

    void LeaveRoof(Volume roof)
    {
        // A death switches the body off, but the player goes on watching what happens around it.
        if (MainCollider.IsEnabled) CloseRoof(roof.Object);
    }

    void CloseRoofs()
    {
        while (roofsCache.Count > 0) CloseRoof(roofsCache[^1]);
    }

    void CloseRoof(SceneObject roof)
    {
        if (roofsCache.Remove(roof) && !roofsCache.Contains(roof)) roof.Get<MeshView>()?.Shadows = ShadowMode.On;
    }
}
