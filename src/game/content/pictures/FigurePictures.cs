using System.Numerics;
using Game.Battle.Core;
using Game.Ui;

namespace Game.Content;

/// <summary>Portraits of whole figures in a pose, for the tutorials. Each is posed when it is first asked for.</summary>
public static class FigurePictures
{
    const int Side = 448;

    /// <summary>The yaws of a figure that faces the viewer and a little to the right, and of one that is turned to the right.</summary>
    const float Facing = 158, Sideways = 112;

    static Prop Rifle => Props.Find("101201")!;

    /// <summary>The old hand who explains the game. He looks and points to the right.</summary>
    public static Sprite Mentor => field ??= Portray(
        Dressed(new("Head10a", "Beard1a", "Shirt2", "Legs2", "BackpackRadio")), Facing,
        new()
        {
            Head = new(-4, 0, 5), ArmLeft = new(-24, 0, -72), HandLeft = new(0, 0, -48), ArmRight = new(10, 0, 42),
            HandRight = new(-20, 0, -84), LegLeft = new(0, -10, -7), LegRight = new(0, 10, 7),
        });

    /// <summary>A new player who runs to the right.</summary>
    public static Sprite Runner => field ??= Portray(Dressed(Outfit.Default), Sideways + 12, new()
    {
        Body = new(14, 0, 0), Head = new(-10, 16, 0), ArmLeft = new(-50, 0, -8), HandLeft = new(-70, 0, 0), ArmRight = new(58, 0, 12),
        HandRight = new(-70, 0, 0), LegLeft = new(42, 0, 0), FootLeft = new(56, 0, 0), LegRight = new(-56, 0, 0), FootRight = new(36, 0, 0),
    });

    /// <summary>A new player who aims a rifle to the right.</summary>
    public static Sprite Shooter => field ??= Portray(Dressed(Outfit.Default), Sideways, new()
    {
        Body = new(4, 34, 0), Head = new(0, -16, 0), LegLeft = new(-22, 0, -4), FootLeft = new(14, 0, 0), LegRight = new(20, 0, 6),
    }, Rifle);

    /// <summary>A zombie that reaches out to the left.</summary>
    public static Sprite Zombie => field ??= Portray(Zombies.Create(ZombieType.Man, 1), 360 - Sideways - 20, new()
    {
        Body = new(10, 0, 0), Head = new(-6, -14, 10), ArmLeft = new(-96, 0, 0), ArmRight = new(-84, 0, 0),
        LegLeft = new(18, 0, 0), FootLeft = new(20, 0, 0), LegRight = new(-22, 0, 0),
    });

    /// <summary>A figure without its animations, which a portrait does not need.</summary>
    static Figure Dressed(Outfit outfit)
    {
        var figure = new Figure(FigureShape.Human);
        figure.Wear(outfit);
        return figure;
    }

    static Sprite Portray(Figure figure, float yaw, in FigurePose pose, Prop? gun = null)
    {
        var moment = new Moment(figure.Animator, 0, 0, Weight: 1);
        figure.Apply(moment, pose);
        if (gun != null)
        {
            var style = HoldStyle.Of((int)gun.Hold);
            figure.Grip.Children.Add(gun.ToObject());
            figure.Hold(moment, style.Aim, Vector3.Zero, style.AimLeft, steady: 1);
        }
        (Mesh, Matrix4x4)[] parts =
            [.. figure[Bone.Hips].Tree().Select(part => part.Get<MeshView>()).OfType<MeshView>().Select(v => (v.Mesh, v.Object.World))];
        var portrait = new Portrait(Side)
        {
            Rotation = Directions.Euler(-10, 0) * Directions.Yaw(yaw), Outline = Style.Ink, OutlineWidth = 0.016f, InnerWidth = 0.006f,
        };
        return Sprite.FromPixels(Side, Side, () => portrait.Render(parts));
    }
}
