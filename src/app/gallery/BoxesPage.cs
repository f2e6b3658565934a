/*
 * Lays out each chest type in two rows and each drop box type in a third, with its name below it.
 * The objects stand in the 3D scene while the names lie on a canvas, so Put projects each position
 * through the camera, which must therefore exist first. Timers keep the chests opening and
 * closing.
 */
using System.Numerics;
using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace App.Gallery;

public sealed class BoxesPage : GalleryPage
{
    public override string About => "the chests of the menu, opening and closing, and the boxes of a battle";

    /// <summary>
    /// Shorter than the chests' period of 3 seconds, so that the picture shows open and closed ones
    /// side by side.
    /// </summary>
    public override double SecondsBeforePicture => 2.6;

    public override void Open(Scene scene)
    {
        scene.Add(new SceneObject("light")).Add(new Light { MistDistance = 1000 });
        var camera = scene.Add(new SceneObject("camera") { Position = new(0, 10, -12.6f), Rotation = Directions.Euler(38, 0) }).Add(new Camera { FieldOfView = 32, Background = Color.Rgb(0x1B2550) });
        scene.Add(new SceneObject("floor")).Add(new MeshView(new MeshBuilder().Box(new(0, -0.5f, 0), new(40, 1, 30), Color.Rgb(0x4560AE)).Build()) { IsStatic = true });
        var names = scene.Add(new Canvas("names"));

        void Put(SceneObject o, string name, int row, int column, int columns)
        {
            // Centers the row around x = 0: column 0 of 7 lands at -6, column 6 at 6.
            o.Position = new((column - (columns - 1) / 2f) * 2, 0, 3 - row * 2.7f);
            o.Yaw = 180;
            scene.Add(o);
            // Pixels become canvas units of a 1080 high screen: at a height of 720 the factor is
            // 1.5.
            var at = camera.ToScreen(o.Position - new Vector3(0, 0, 0.75f)) * (1080f / Screen.Height);
            names.Children.Add(new BodyText { Anchor = Anchor.BottomLeft, AnchoredPosition = new(at.X - 100, at.Y - 20), Size = new(200, 30), Text = name, FontSize = Style.SmallSize, Align = Align.Middle });
        }
        var kinds = Enum.GetValues<BoxType>().Where(t => t != BoxType.None).ToArray();
        for (var i = 0; i < kinds.Length; i++)
        {
            var chest = new Chest(kinds[i]);
            // The second row is centered for six; a 15th type would land in the row of the drop
            // boxes.
            Put(chest, kinds[i].ToString(), i / 7, i % 7, i < 7 ? 7 : 6);
            // Declared inside the loop, so each timer flips the state of its own chest.
            var isOpen = i % 2 == 0;
            chest.Animator.Set("isOpen", isOpen);
            Timers.Every(TimeSpan.FromSeconds(3), () => chest.Animator.Set("isOpen", isOpen = !isOpen)).EndWith(chest.Animator);
        }
        var boxes = Enum.GetValues<DropBoxType>();
        for (var i = 0; i < boxes.Length; i++) Put(Props.Of(boxes[i]).ToObject(), Props.Of(boxes[i]).Name, 2, i, boxes.Length);
    }
}
