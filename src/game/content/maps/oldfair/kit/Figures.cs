/*
 * Adds creatures to a MeshBuilder out of simple solids. The methods are extensions that return the
 * builder, so that they chain with each other and with its own shapes. Paired parts come from
 * loops over Sides or Corners, which mirror one set of numbers. Parts that must tilt or shine
 * together are added inside Within or Glowing; what stands outside those calls keeps its plain
 * place and light.
 */
using System.Numerics;
using static Game.Content.Maps.Modelling;
using static Game.Content.Maps.OldFair.Paints;

namespace Game.Content.Maps.OldFair;

/// <summary>The carved, stuffed and painted creatures of the fair. Faces look towards -z; what is ridden heads towards +z.</summary>
static class Figures
{
    /// <summary>A galloping horse around the middle of its body.</summary>
    public static MeshBuilder Horse(this MeshBuilder b, Color coat, Color saddle)
    {
        b.Pillow(default, new(0.5f, 0.55f, 1.3f), coat).Box(new(0, 0.12f, -0.05f), new(0.56f, 0.42f, 0.5f), saddle);
        b.Rod(new(0, 0.05f, 0.45f), new(0, 0.72f, 0.75f), 0.22f, coat, 5, 0.15f);
        b.Rod(new(0, 0.76f, 0.66f), new(0, 0.5f, 1.2f), 0.19f, coat, 5, 0.11f);
        b.Beam(new(0, 0.3f, 0.32f), new(0, 0.95f, 0.62f), 0.15f, Gold).Rod(new(0, 0.18f, -0.6f), new(0, -0.3f, -1), 0.13f, Gold, 4, 0.03f);
        foreach (var (x, z) in Corners)
        {
            // The knee lies farther out along z than the hip, 0.78 against 0.45, which stretches
            // the legs into a gallop. Both lower legs then slant back by 0.15, whichever end they
            // belong to.
            var knee = new Vector3(x * 0.17f, -0.42f, z * 0.78f);
            b.Beam(new(x * 0.17f, -0.1f, z * 0.45f), knee, 0.14f, coat).Beam(knee, knee + new Vector3(0, -0.32f, -0.15f), 0.1f, coat);
        }
        return b;
    }

    /// <summary>A grinning head of radius 1 that has lost an eye.</summary>
    public static MeshBuilder ClownHead(this MeshBuilder b, Color hair, Color hat)
    {
        b.Egg(default, new(1, 1, 0.8f), Cream).Ball(new(0, 0, -0.88f), 0.25f, Cherry);
        b.Cutout(new(0, -0.2f, -0.66f), 0.3f, Cherry, (-0.72f, 0.05f), (0, -0.12f), (0.72f, 0.05f), (0.42f, -0.5f), (-0.42f, -0.5f));
        // The dark mouth has a smaller outline and lies 0.02 nearer the viewer than the red one,
        // which leaves the red as lips.
        b.Cutout(new(0, -0.2f, -0.68f), 0.3f, Night, (-0.54f, -0.08f), (0, -0.2f), (0.54f, -0.08f), (0.34f, -0.42f), (-0.34f, -0.42f));
        // The square of i lifts the outer teeth into a grin: the middle one sits at -0.43, the
        // outermost at -0.43 + 4 * 0.018 = -0.358.
        for (var i = -2; i <= 2; i++) b.Box(new(i * 0.17f, -0.43f + i * i * 0.018f, -0.83f), new(0.12f, 0.13f, 0.04f), Cream);
        foreach (var side in Sides)
        {
            b.Cutout(new(side * 0.4f, 0.34f, -0.62f), 0.26f, Sky, (-0.22f, 0), (0, 0.4f), (0.22f, 0), (0, -0.3f));
            // Passing i where other blobs get dice.Next() gives the tufts fixed shapes, so this
            // method needs no Random.
            for (var i = 0; i < 3; i++)
                b.Blob(new(side * (1.12f - i * i * 0.08f), i * 0.38f - 0.05f, 0.1f), new(0.42f), hair, i, 0.15f, 3, 6);
        }
        // The loop painted two equal eyes; only here do they differ, with a pupil at -0.4 and an X
        // at 0.4.
        b.Roundel(new(-0.4f, 0.36f, -0.74f), 0.11f, Night).Letters("X", new(0.4f, 0.36f, -0.77f), 0.24f, Night);
        // The hat has a frame of its own, so the cone and its bobble lean by the same 12 degrees.
        return b.Within(new(0.1f, 0.85f, 0), 0, _ =>
            b.Striped(default, 0.48f, 0, 0.95f, 8, hat, Cream).Ball(new(0, 0.98f, 0), 0.15f, hair), roll: -12);
    }

    /// <summary>A skull of radius 1 with shining eyes.</summary>
    public static MeshBuilder Skull(this MeshBuilder b)
    {
        b.Egg(new(0, 0.15f, 0), new(1, 0.88f, 0.8f), Cream).Box(new(0, -0.7f, -0.25f), new(1.05f, 0.65f, 0.8f), Cream, 1.15f);
        b.Cutout(new(0, -0.25f, -0.68f), 0.2f, Night, (-0.14f, -0.1f), (0, 0.18f), (0.14f, -0.1f));
        for (var i = -2; i <= 2; i++) b.Box(new(i * 0.19f, -0.76f, -0.68f), new(0.05f, 0.4f, 0.06f), Night);
        foreach (var side in Sides)
        {
            b.Rod(new(side * 0.4f, 0.16f, -0.4f), new(side * 0.4f, 0.16f, -0.78f), 0.29f, Night, 8);
            // Only the pupils are inside Glowing, so bone and sockets stay unlit.
            b.Glowing(1, _ => b.Roundel(new(side * 0.38f, 0.14f, -0.76f), 0.12f, Slime));
        }
        return b;
    }

    /// <summary>A sitting bear, 2.2 high, with its stuffing coming out.</summary>
    public static MeshBuilder Teddy(this MeshBuilder b, Color fur)
    {
        // Derived from the fur, so that belly, muzzle and soles suit whichever colour the caller
        // picks.
        var pale = Color.Lerp(fur, Cream, 0.65f);
        b.Egg(new(0, 0.7f, 0), new(0.75f, 0.78f, 0.65f), fur).Egg(new(0, 0.7f, -0.32f), new(0.48f, 0.52f, 0.4f), pale);
        b.Blob(new(0.4f, 0.85f, -0.5f), new(0.22f), Color.White, 1, 0.3f, 3, 5);
        foreach (var side in Sides)
        {
            b.Rod(new(side * 0.35f, 0.27f, -0.2f), new(side * 0.7f, 0.27f, -1), 0.27f, fur);
            b.Roundel(new(side * 0.7f, 0.27f, -1.05f), 0.2f, pale);
            b.Rod(new(side * 0.55f, 1.15f, 0), new(side * 1, 0.6f, -0.3f), 0.21f, fur);
        }
        // Positions inside are relative to the neck at 1.7, so the pitch and roll tilt ears,
        // muzzle and eyes together with the head.
        return b.Within(new(0, 1.7f, -0.05f), 0, _ =>
        {
            b.Ball(default, 0.56f, fur).Ball(new(0, -0.12f, -0.46f), 0.24f, pale).Box(new(0, -0.05f, -0.68f), new(0.13f), Night);
            foreach (var side in Sides) b.Ball(new(side * 0.45f, 0.44f, 0), 0.21f, fur.Shade(0.9f));
            b.Roundel(new(-0.22f, 0.16f, -0.47f), 0.08f, Night).Letters("X", new(0.22f, 0.16f, -0.53f), 0.16f, Night);
        }, pitch: 18, roll: 14);
    }

    /// <summary>A bed sheet with a face, around its middle.</summary>
    public static MeshBuilder Ghost(this MeshBuilder b) => b.Glowing(0.35f, _ =>
    {
        var sheet = Color.Rgb(0xDCE8E0);
        // The skirt rises 1 from -0.6 to 0.4, the centre of the head, and narrows to 0.47 there,
        // so it closes just inside the head's radius of 0.48.
        b.Ball(new(0, 0.4f, 0), 0.48f, sheet).Striped(new(0, -0.6f, 0), 0.68f, 0.47f, 1, 10, sheet, sheet.Shade(0.88f));
        b.Roundel(new(0, 0.2f, -0.48f), 0.12f, Night);
        foreach (var side in Sides)
        {
            b.Roundel(new(side * 0.18f, 0.55f, -0.4f), 0.1f, Night);
            b.Rod(new(side * 0.35f, 0.05f, 0), new(side * 1, 0.5f, -0.2f), 0.22f, sheet, 5, 0.04f);
        }
    });

    /// <summary>
    /// Unlike the faces here, it looks towards +z at a yaw of 0. Callers that want to see it from
    /// the front pass a yaw nearer 180. The body starts a little above foot, so foot can be the top
    /// of whatever it perches on.
    /// </summary>
    public static MeshBuilder Crow(this MeshBuilder b, Vector3 foot, float yaw) => b.Within(foot, yaw, _ =>
    {
        b.Egg(new(0, 0.2f, 0), new(0.13f, 0.14f, 0.26f), Night).Box(new(0, 0.38f, 0.17f), new(0.16f), Night, 0.7f);
        b.Rod(new(0, 0.38f, 0.22f), new(0, 0.35f, 0.42f), 0.05f, Lemon, 3, 0).Box(new(0, 0.2f, -0.34f), new(0.15f, 0.04f, 0.26f), Night);
    });

    public static MeshBuilder FlyingCrow(this MeshBuilder b)
    {
        foreach (var side in Sides)
            b.Cloth(Night, new(0, 0, 0.16f), new(side * 0.4f, 0.14f, 0.2f), new(side * 0.75f, 0.05f, -0.16f), new(0, 0, -0.12f));
        // Lowering the perched crow by 0.25 puts its body's middle at -0.05, right below the wing
        // roots at 0, so the origin is a fitting point to move it by.
        return b.Crow(new(0, -0.25f, 0), 0);
    }

    /// <summary>A carved pumpkin of radius 0.4 on the ground, with a candle in it.</summary>
    public static MeshBuilder Lantern(this MeshBuilder b, Random dice) => b.Pumpkin(dice).Glowing(1, _ =>
    {
        // The pumpkin was added before Glowing, so only the eyes and mouth shine.
        foreach (var side in Sides) b.Cutout(new(side * 0.13f, 0.33f, -0.36f), 0.02f, Bulb, (-0.07f, 0), (0, 0.12f), (0.07f, 0));
        b.Cutout(new(0, 0.2f, -0.39f), 0.02f, Bulb, (-0.2f, 0.07f), (0, 0.02f), (0.2f, 0.07f), (0.1f, -0.06f), (-0.1f, -0.06f));
    });
}
