using System.Numerics;

namespace GameEngine;

/// <summary>Applies one moment of an animation by setting poses, positions, sizes or opacities.</summary>
public delegate void Motion(in Moment moment);

/// <summary>
/// An animation's current time and blend weight. During a cross-fade two states animate the same values, so a motion blends towards its
/// target instead of setting it.
/// </summary>
public readonly record struct Moment(Animator Animator, float Time, float Length, float Weight)
{
    /// <summary>From 0 at the start to 1 at the end.</summary>
    public float Progress => Length > 0 ? Math.Min(Time / Length, 1) : 1;

    public float Mix(float found, float goal) => found + (goal - found) * Weight;
    public Vector2 Mix(Vector2 found, Vector2 goal) => Vector2.Lerp(found, goal, Weight);
    public Vector3 Mix(Vector3 found, Vector3 goal) => Vector3.Lerp(found, goal, Weight);
    public Quaternion Mix(Quaternion found, Quaternion goal) => Weight >= 1 ? goal : Quaternion.Slerp(found, goal, Weight);
}
