/*
 * Shows the menu's chests in two rows and the battle's drop boxes in a third, on stands with their
 * names. The local function Put places an object and projects its position through the camera to
 * find where the label goes on the canvas, so the camera is set up before it is called. Timers
 * flip the chests between open and closed.
 */
using System.Numerics;
using Game.Backend;
using Game.Battle.Core;
using Game.Content;
using Game.Ui;
using GameEngine;

namespace Workbench.Gallery;

public sealed class BoxesPage : GalleryPage
{
    public override string About => "the chests of the menu, opening and closing, and the boxes of a battle";

    public override bool IsScreen => false;

    /// <summary>
    /// Earlier than the first flip at 3 seconds, so the picture shows chests of both states.
    /// </summary>
    public override double SecondsBeforeScreenshot => 2.6;

    static readonly Mesh stand = new MeshBuilder()
        .Cone(new(0, -0.2f, 0), 1.08f, 1, 0.2f, 14, Color.Rgb(0x8A78B8), Color.Rgb(0xD9C9A0))
        .Build();

    public override void Open(Scene scene)
    {
        scene.Add(new SceneObject("light")).Add(new Light { FogDistance = 1000 });
        var camera = scene.Add(new SceneObject("camera") { Position = new(0, 11.2f, -13.4f), Rotation = Directions.Euler(40.5f, 0) })
            .Add(new Camera { FieldOfView = 28.5f, Background = Color.Rgb(0x1B2550) });
        scene.Add(new SceneObject("floor"))
            .Add(new MeshView(new MeshBuilder().Box(new(0, -0.7f, 0), new(60, 1, 50), Color.Rgb(0x5A6690)).Build()) { IsStatic = true });
        var names = scene.Add(new Canvas("names"));

        // Centres a row around x = 0: with 7 columns, column 0 lies at (0 - 3) * 2.3 = -6.9.
        // Higher rows come nearer to the camera.
        void Put(SceneObject o, string name, int row, int column, int columns)
        {
            o.Position = new((column - (columns - 1) / 2f) * 2.3f, 0, 4.6f - row * 4.3f);
            o.Yaw = 180;
            scene.Add(o);
            scene.Add(new SceneObject("stand") { Position = o.Position }).Add(new MeshView(stand));
            // Screen pixels are scaled to a canvas 1080 units high; the point lies 1.1 in front of
            // the object, so the name appears below it.
            var at = camera.ToScreen(o.Position - new Vector3(0, 0, 1.1f)) * (1080f / Screen.Height);
            names.Children.Add(new Heading
            {
                Anchor = Anchor.BottomLeft, AnchoredPosition = new(at.X - 120, at.Y - 20), Size = new(240, 34),
                Text = name, Font = Style.TextFont, FontSize = 26, Align = Align.Middle,
            });
        }
        var kinds = Enum.GetValues<BoxType>().Where(t => t != BoxType.None).ToArray();
        for (var i = 0; i < kinds.Length; i++)
        {
            var chest = new Chest(kinds[i]);
            // Seven chests fill the first row, and the second is centred for six: index 9 goes to
            // row 1, column 2.
            Put(chest, kinds[i].ToString(), i / 7, i % 7, i < 7 ? 7 : 6);
            // Declared inside the loop, so a timer flips the state of its own chest.
            var isOpen = i % 2 == 0;
            chest.Animator.Set("isOpen", isOpen);
            Timers.Every(TimeSpan.FromSeconds(3), () => chest.Animator.Set("isOpen", isOpen = !isOpen)).EndWith(chest.Animator);
        }
        var boxes = Enum.GetValues<DropBoxType>();
        for (var i = 0; i < boxes.Length; i++) Put(Props.Of(boxes[i]).ToObject(), Props.Of(boxes[i]).Name, 2, i, boxes.Length);
    }
}
