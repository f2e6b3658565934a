using System.Numerics;
using Game.Menu;

namespace Game.Tutorial;

/// <summary>
/// A step that points at a building of the hub town. Canvases always lie over the world, so a copy of its sprite stands above the dimming.
/// </summary>
public sealed class MenuTutorialStepByBuild(HubBuildNavigateBehaviour build, HubTownNavigation town, string message)
    : MenuTutorialStepBehaviour
{
    const float StartSeconds = 1, ExtraHeight = 200;

    readonly HubBuildHighlight highlight = build.Object.Get<HubBuildHighlight>()!;
    readonly string message = message.ToUpper();

    public override TutorialHint Hint =>
        new(message, TutorialHintType.Top, new(0, Size.Y + ExtraHeight), Pixel / Interface.PixelsPerUnit);

    protected override bool IsTargetUsable =>
        build.Object.ActiveInTree && Pixel is var pixel
        && pixel == Vector2.Clamp(pixel, Vector2.Zero, town.Camera.PixelSize) && IsUncovered(pixel);

    Vector2 Pixel => town.Camera.ToScreen(highlight.Sprite.Object.Position).AsVector2();

    /// <summary>In canvas units.</summary>
    Vector2 Size => highlight.Sprite.Size * town.Camera.PixelSize.Y / (2 * town.Camera.Size) / Interface.PixelsPerUnit;

    protected override Task WaitForTarget() => Wait.Seconds(StartSeconds, Bubble.DestroyToken);

    protected override void ListenToTarget()
    {
        Subscriptions.Add(build.ClickListener.Listen(Bubble, _ => EndAction()));
        // The dimming keeps every touch from the town.
        Subscriptions.Add(Bubble.Dimming.Clicked.Listen(Bubble, touch =>
        {
            if (Pointers.Touches.Count == 1 && town.BuildingAt(touch.Position) == highlight && IsUncovered(touch.Position)) build.OnClick();
        }));
    }

    protected override void Highlight(bool isOn)
    {
        var (rim, picture) = (Bubble.BuildingRim, Bubble.Building);
        rim.Active = isOn;
        if (!isOn) return;
        rim.Sprite = highlight.Rim.Sprite;
        picture.Sprite = highlight.Sprite.Sprite;
        rim.AnchoredPosition = Hint.Position;
        rim.Size = Size;
    }

    bool IsUncovered(Vector2 pixel) => Bubble.ElementBehind(pixel)?.IsDescendantOf(build.NavigateBubble.Object) != false;
}
