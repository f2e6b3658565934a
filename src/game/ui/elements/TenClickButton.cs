using Game.Shell;

namespace Game.Ui;

/// <summary>
/// The small button that leaves a tutorial. Its owner acts on the tenth click, so that nobody leaves by accident; a pip fills
/// for each click.
/// </summary>
public sealed class TenClickButton : Button
{
    public const int Clicks = 10;

    const int Columns = 5;
    const float PipSide = 12, PipPitch = 17;

    readonly Plate face;
    readonly Image[] pips = new Image[Clicks];
    int count;

    /// <summary>It stands in the upper right corner unless it is placed otherwise.</summary>
    public TenClickButton(string name, string icon = "fast-forward-button") : base(name)
    {
        Anchor = Anchor.TopRight;
        AnchoredPosition = new(-Style.ScreenMargin);
        Size = new(160, 60);
        TakesEveryPress = true;
        Children.Add(face = new("Face") { Anchor = Anchor.Fill, Look = Style.Quiet with { Radius = 16, Lip = 4 } });
        face.Children.Add(new IconView(icon, 40) { Anchor = Anchor.Left, X = 12 });
        for (var i = 0; i < Clicks; i++)
            face.Children.Add(pips[i] = new("Pip")
            {
                Anchor = Anchor.Left, X = 64 + i % Columns * PipPitch, Y = (0.5f - i / Columns) * PipPitch, Size = new(PipSide),
                Radius = PipSide / 2, Color = Style.Ink,
            });
    }

    /// <summary>Called at the tenth click, and only at that one.</summary>
    public Action? OnTenthClick { get; set; }

    protected override void OnClicked(Touch touch)
    {
        if (count == Clicks) return;
        SoundsManagerBehaviour.PlaySoundNotDuplicate(SceneType.Root, Sound.ButtonClick);
        pips[count].Color = Style.Gold;
        Style.Pop(pips[count], 0.8f);
        if (++count == Clicks) OnTenthClick?.Invoke();
    }

    protected override void StateChanged() => Style.ShowTouch(this, face);
}
