using System.Numerics;

namespace Game.Menu;

/// <summary>The hub town's camera: it frames the whole town, lights up the building under the mouse and passes clicks on to it.</summary>
public sealed class HubTownNavigation : CameraMoving
{
    /// <summary>The physics layer of the buildings' colliders.</summary>
    public const int BuildingLayer = 20;

    HubBuildHighlight? hovered;

    /// <summary>Added to the camera's position when the town opens.</summary>
    public Vector3 StartOffset { get; init; }

    /// <summary>The building at this pixel, whatever part of the interface covers it.</summary>
    public HubBuildHighlight? BuildingAt(Vector2 pixel) => Find<HubBuildHighlight>(Camera.RayThrough(pixel).Origin);

    protected override void Started()
    {
        Camera.Size = BoundsObject.Size.Y / 2;
        Camera.Object.Position += StartOffset;
        UpdateBounds();
    }

    protected override void Update()
    {
        base.Update();
        var pointed = Pointers.Mouse is { } mouse && !IsPointerOverUIObject(mouse) ? BuildingAt(mouse) : null;
        if (pointed == hovered) return;
        hovered?.IsHovered = false;
        hovered = pointed;
        hovered?.IsHovered = true;
    }

    protected override void TryClick(Vector3 point) => Find<IHubBuildClickable>(point)?.OnClick();

    T? Find<T>(Vector3 point) where T : class =>
        Physics.CastRay(point, Vector3.UnitZ, Camera.Far, 1 << BuildingLayer, out var hit) ? hit.Find<T>() : null;
}
