using System.Numerics;
using GameEngine;

namespace Workbench.Gallery.Skirmish;

/// <summary>Lets roofs and bushes fade while they stand between the hero and the camera.</summary>
sealed class Veil(SceneObject land, Hero hero) : Component
{
    const float Near = 14, SecondsToFade = 0.25f;

    readonly List<(MeshView View, float Left)> pieces = [];

    protected override void Created()
    {
        foreach (var o in land.Children)
            if (o.Name is "Roof" or "Bush" && o.Get<MeshView>() is { } view) pieces.Add((view, o.Name == "Roof" ? 0 : 0.4f));
    }

    protected override void LateUpdate()
    {
        if (Camera.Main is not { } camera) return;
        var place = hero.Object.Position;
        foreach (var (view, left) in pieces)
        {
            var isNear = Vector3.DistanceSquared(view.Object.Position, place) < Near * Near;
            var goal = isNear && Hides(view, camera.Object.Position, hero.Chest) ? left : 1;
            var now = view.Tint.A / 255f;
            if (MathF.Abs(goal - now) < 0.003f) continue;
            view.Tint = Color.White.Fade(Directions.Towards(now, goal, Math.Max(Clock.Delta / SecondsToFade, 1 / 255f)));
        }
    }

    /// <summary>Whether the line from the eye to somebody passes the piece's box.</summary>
    static bool Hides(MeshView view, Vector3 eye, Vector3 body)
    {
        var o = view.Object;
        var back = Quaternion.Conjugate(o.Rotation);
        Vector3 from = Vector3.Transform(body - o.Position, back), way = Vector3.Transform(eye - o.Position, back) - from;
        // Who stands in a bush is hidden too, though his chest may look out of it.
        from.Y = MathF.Min(from.Y, 0.6f);
        var (enters, leaves) = (0f, 1f);
        for (var axis = 0; axis < 3; axis++)
        {
            if (MathF.Abs(way[axis]) < 1e-5f)
            {
                if (from[axis] < view.Mesh.Min[axis] || from[axis] > view.Mesh.Max[axis]) return false;
                continue;
            }
            float a = (view.Mesh.Min[axis] - from[axis]) / way[axis], b = (view.Mesh.Max[axis] - from[axis]) / way[axis];
            (enters, leaves) = (MathF.Max(enters, MathF.Min(a, b)), MathF.Min(leaves, MathF.Max(a, b)));
        }
        return enters <= leaves;
    }
}
