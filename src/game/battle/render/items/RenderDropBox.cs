using Game.Battle.Core;
using Game.Content;

namespace Game.Battle.Render;

/// <summary>A dead player's bag, an air drop or a chest, with the ring that fills while it is opened.</summary>
[UpdateOrder(FrameOrder.AvatarsAndItems)]
public sealed class RenderDropBox : Component
{
    const float MaxProgress = DropBox.OpeningTime / 1000;

    float progress;
    bool canRender;

    public required DropBoxType Type { get; init; }
    public required GroundDisc Circle { get; init; }
    public AudioSource? AudioSource { get; init; }
    public required AudioSource OpeningAudioSource { private get; init; }

    public SceneObject Root => Object;

    /// <summary>A box that is being opened already shows its ring at the right fill.</summary>
    public void Initialize(DropBox dropBox)
    {
        progress = dropBox.Progress * 0.001f;
        canRender = dropBox.Progress > 0;
        Circle.Fill = Math.Min(progress / MaxProgress, 1);
    }

    public void UpdateProgress(ProgressState state)
    {
        progress = 0;
        if (state is not (ProgressState.Start or ProgressState.Cancel or ProgressState.Done)) return;
        Circle.Fill = 0;
        canRender = state == ProgressState.Start;
        if (canRender) OpeningAudioSource.PlaySound(Sounds.Prised);
        else OpeningAudioSource.Stop();
    }

    protected override void Enabled() => AudioSource?.PlayDefault(0);

    protected override void Update()
    {
        if (!canRender) return;
        progress += Clock.Delta;
        Circle.Fill = Math.Min(progress / MaxProgress, 1);
        canRender = progress <= MaxProgress;
    }

    protected override void Disabled() => canRender = false;
}
