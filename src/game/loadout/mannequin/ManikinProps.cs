/*
 * Builds the mannequin's pedestal and spray board from meshes made in code. ManikinStage adds both
 * to its set and switches them on and off.
 */
using Game.Ui;

namespace Game.Loadout;

/// <summary>The things around the mannequin.</summary>
static class ManikinProps
{
    /// <summary>A round base whose top is at height 0.</summary>
    public static SceneObject Pedestal()
    {
        // The lower cone reaches from -0.22 to -0.09, where the upper one starts, and that ends at
        // -0.09 + 0.09 = 0.
        var mesh = new MeshBuilder()
            .Cone(new(0, -0.22f, 0), 0.95f, 0.9f, 0.13f, 20, Color.Rgb(0x3B4A78), Color.Rgb(0x4C5E96))
            .Cone(new(0, -0.09f, 0), 0.8f, 0.77f, 0.09f, 20, Color.Rgb(0xF0A428), Color.Rgb(0xFFD24A));
        var pedestal = new SceneObject("Pedestal");
        pedestal.Add(new MeshView(mesh.Build()));
        // Lies 0.004 above the top so that the two surfaces don't coincide.
        pedestal.Add(new GroundDisc { Radius = 0.62f, IsSoft = true, Height = 0.004f, Color = new(110, 50, 10, 170) });
        return pedestal;
    }

    /// <summary>A board of planks on two posts and a foot, with the spray on it.</summary>
    public static SceneObject SprayBoard(WorldSprite spray)
    {
        var (post, plank) = (Color.Rgb(0x6A4630), Color.Rgb(0xD9AE72));
        var mesh = new MeshBuilder();
        foreach (var x in (ReadOnlySpan<float>)[-0.36f, 0.36f]) mesh.Box(new(x, 0.65f, 0.08f), new(0.09f, 1.8f, 0.09f), post);
        mesh.Box(new(0, -0.28f, 0.08f), new(1.02f, 0.12f, 0.34f), post.Shade(1.15f));
        // Planks 0.235 high at steps of 0.245 leave gaps of 0.01, and their x alternates between
        // -0.02 and 0.02.
        for (var i = 0; i < 4; i++)
            mesh.Box(new(i % 2 * 0.04f - 0.02f, 0.66f + i * 0.245f, 0), new(1.06f, 0.235f, 0.06f), plank.Shade(1 - i % 3 * 0.05f));

        // The x of 0 is only a start: ManikinShots moves the board sideways with each shot and
        // keeps y and z.
        var board = new SceneObject("Spray board") { LocalPosition = new(0, 0, 0.7f), LocalRotation = Directions.Yaw(16) };
        board.Add(new MeshView(mesh.Build()));
        spray.FacesCamera = false;
        spray.Height = 0.82f;
        spray.Tint = Style.Ink;
        // Near the middle of the planks, (0.66 + 1.395) / 2, and just in front of their face at
        // -0.03.
        board.AddChild("Spray", spray).LocalPosition = new(0, 1.03f, -0.04f);
        return board;
    }
}
