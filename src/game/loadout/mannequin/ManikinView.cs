using Game.Menu;

namespace Game.Loadout;

/// <summary>Shows the mannequin on its pedestal, on a clear ground. It may have any size; about 3 wide to 4 high suits it best.</summary>
public sealed class ManikinView : CameraView
{
    readonly ManikinStage stage;

    /// <param name="isRotate">Whether the player can turn the figure by dragging it.</param>
    public ManikinView(MenuFrame menu, ManikinStates state, bool isRotate = true) : base("Manikin")
    {
        stage = menu.Find<ManikinStage>();
        State = state;
        TakesTouches = isRotate;
        HasSprayBoard = state == ManikinStates.Customize;
        Add(new Attachment(this));
        Add(stage.Flags(state, isRotate));
    }

    public ManikinStates State { get; }

    public bool HasSprayBoard { get; init; }

    sealed class Attachment(ManikinView view) : Component
    {
        protected override void Enabled() => view.stage.Attach(view);

        protected override void Disabled() => view.stage.Detach(view);
    }
}
