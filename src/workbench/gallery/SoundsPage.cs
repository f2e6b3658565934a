/*
 * Puts sounds on buttons in three groups within one scrolling column: the table by id, the guns by
 * type and the praises by number. Open turns each group into pairs of name and clip, and Add makes
 * a heading and a grid with a button for each pair. The picture on a button comes from rendering
 * the clip's recipe, whose samples ShapeOf condenses into bars.
 */
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

public sealed class SoundsPage : GalleryPage
{
    const int Bars = 60;

    public override string About => "every sound on a button, with its shape; what is yellow goes on until it is pressed again";

    public override bool IsScreen => false;

    public override void Open(Scene scene)
    {
        var canvas = scene.Add(new Canvas("Sounds"));
        canvas.Children.Add(new Backdrop());
        var groups = new Column("Groups") { Gap = 14, Padding = 24, FitHeight = true, StretchAcross = true };
        canvas.Children.Add(new ScrollView("All") { Anchor = Anchor.Fill, Content = groups });

        Add(groups, "EVERY SOUND BY ITS ID", Sounds.Table.OrderBy(e => e.Sound).Select(e => ($"{(int)e.Sound} {e.Sound}", e.Clip)));
        Add(groups, "GUNS", Sounds.Guns.OrderBy(g => g.Type).Select(g => ($"{g.Type}", g.Clip)));
        Add(groups, "PRAISE", Sounds.Praises.Select((clip, i) => ($"{i + 1}", clip)));
    }

    static void Add(Element groups, string title, IEnumerable<(string Name, SoundClip Clip)> sounds)
    {
        groups.Children.Add(new Heading { Text = title, FontSize = Style.HeadingSize, Height = 40 });
        var grid = new Grid(title) { Cell = new(250, 92), Gap = new(14, 14), FitHeight = true };
        groups.Children.Add(grid);
        // The list runs the lazy query once and gives the loops below access by index.
        var all = sounds.ToList();
        var shapes = new Sprite[all.Count];
        // Rendering is spread over threads without a lock, because each index writes only its own
        // slot. Parallel.For returns when all shapes are done, and the elements are then made on
        // the calling thread.
        Parallel.For(0, all.Count, i => shapes[i] = ShapeOf(Synthesiser.Render(all[i].Clip.Recipe)));
        for (var i = 0; i < all.Count; i++)
        {
            var (name, clip) = all[i];
            var button = new PlateButton(name, clip.Recipe.IsLoop ? Style.Advised : Style.Plain);
            button.Face.Children.Add(new Image
            {
                Anchor = Anchor.Fill, OffsetMin = new(14, 8), OffsetMax = new(-14, -38), Sprite = shapes[i],
                KeepsAspect = false, Color = Style.Text.Fade(0.85f), BlocksTouches = false,
            });
            button.Face.Children.Add(new Heading
            {
                Anchor = Anchor.TopEdge, OffsetMin = new(14, -38), OffsetMax = new(-14, -8), Text = name,
                FontSize = 21, MinFontSize = 14, Font = Style.TextFont, Wraps = false,
            });
            var source = button.Add(new AudioSource { Clip = clip, IsSpatial = false, Loop = clip.Recipe.IsLoop });
            button.Clicked.Listen(source, _ =>
            {
                // Only a looping sound is stopped by a second click; a short one is played again.
                if (source.IsPlaying && source.Loop) source.Stop();
                else source.Play();
            });
            grid.Children.Add(button);
        }
    }

    /// <summary>How loud it is along its way.</summary>
    static Sprite ShapeOf(float[] samples)
    {
        var path = new System.Text.StringBuilder();
        for (var i = 0; i < Bars; i++)
        {
            // A bar is the peak of its slice: of 6000 samples, bar 7 covers 700 to 799. A peak of
            // 0.5 gives a height of 24 to either side of the middle, and silence keeps 0.02 so
            // that a thin line remains. Fewer than 60 samples would leave empty slices, on which
            // Max throws.
            var height = Math.Max(0.02f, samples.AsSpan(i * samples.Length / Bars, samples.Length / Bars).ToArray().Max(MathF.Abs)) * 48;
            // The invariant culture keeps the decimal point, as a comma would split a number in
            // path data.
            path.Append(FormattableString.Invariant($"M{i * 4} {50 - height}h3v{height * 2}h-3z"));
        }
        return Sprite.FromPath(path.ToString(), Bars * 4, 100);
    }
}
