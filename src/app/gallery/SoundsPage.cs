/*
 * Makes a button for each entry of the sound table, so a new sound appears here without a change.
 * Each button carries its own audio source, hence several sounds can play at once.
 */
using Game.Content;
using Game.Ui;
using GameEngine;

namespace App.Gallery;

public sealed class SoundsPage : GalleryPage
{
    public override string About => "every sound on a button";

    public override void Open(Scene scene)
    {
        var canvas = scene.Add(new Canvas("Sounds"));
        canvas.Children.Add(new Backdrop());
        canvas.Children.Add(new Heading("Title") { Anchor = Anchor.TopLeft, AnchoredPosition = new(40, -22), Size = new(1200, 70), Text = "SOUNDS", FontSize = Style.TitleSize });
        var grid = new Grid("Buttons") { Anchor = Anchor.TopLeft, AnchoredPosition = new(40, -120), Width = 1840, Cell = new(290, 72), Gap = new(20, 18), FitHeight = true };
        canvas.Children.Add(grid);
        foreach (var (name, clip) in Sounds.All)
        {
            // Looping sounds stand out by their style, as they need a second click to end.
            var button = new PlateButton(name, clip.Recipe.IsLoop ? Style.Advised : Style.Plain) { Text = name, FontSize = Style.TextSize };
            var source = button.Add(new AudioSource { Clip = clip, HasPlace = false, Loop = clip.Recipe.IsLoop });
            button.Clicked.Listen(source, _ =>
            {
                // Only a playing loop is stopped; a click on any other sound calls Play, even
                // while it is still heard.
                if (source.IsPlaying && source.Loop) source.Stop();
                else source.Play();
            });
            clip.Prepare();
            grid.Children.Add(button);
        }
    }
}
