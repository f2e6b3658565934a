using System.Numerics;

namespace GameEngine;

/// <summary>Shows one moment of a movement: sets poses, places, sizes or opacities.</summary>
public delegate void Motion(in Moment moment);

/// <summary>
/// Where a movement stands, and how much of it is to be seen: while one state fades into another, both move the same
/// things, so a motion mixes its goal into what it finds instead of setting it.
/// </summary>
public readonly record struct Moment(Animator Animator, float Time, float Length, float Weight)
{
    /// <summary>From 0 at the start to 1 at the end.</summary>
    public float Progress => Length > 0 ? Math.Min(Time / Length, 1) : 1;

    public float Mix(float found, float goal) => found + (goal - found) * Weight;
    public Vector2 Mix(Vector2 found, Vector2 goal) => Vector2.Lerp(found, goal, Weight);
    public Vector3 Mix(Vector3 found, Vector3 goal) => Vector3.Lerp(found, goal, Weight);
    public Quaternion Mix(Quaternion found, Quaternion goal) => Weight >= 1 ? goal : Quaternion.Slerp(found, goal, Weight);
    public Color Mix(Color found, Color goal) => Color.Lerp(found, goal, Weight);
}
