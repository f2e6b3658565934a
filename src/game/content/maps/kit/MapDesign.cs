namespace Game.Content.Maps;

/// <summary>
/// The one description of a map. Its plan, its scenery and its picture are all derived from it, on any thread, when they are first
/// asked for.
/// </summary>
public sealed class MapDesign
{
    /// <summary>How far the ground and the scenery reach beyond the map's edge.</summary>
    public const float Margin = 36;

    readonly Lazy<Blueprint> blueprint;
    readonly Lazy<MapPlan> plan;
    readonly WeakLazy<MapScenery> scenery;
    readonly WeakLazy<Sprite> picture;

    /// <param name="size">The length of the map's edge.</param>
    /// <param name="layOut">Places everything, on a site at the middle of the map.</param>
    public MapDesign(string id, int size, Palette colors, Mood mood, Action<Site> layOut)
    {
        Id = id;
        Size = size;
        Colors = colors;
        Mood = mood;
        LayOut = layOut;
        Outline = Region.Box(0, 0, size - 4, size - 4);
        blueprint = new(() => new(this));
        plan = new(() => new Planner(Blueprint).Plan());
        scenery = new(() => new(Blueprint));
        picture = new(() => Sprite.FromPixels(MapPicture.Side, MapPicture.Side, () => MapPicture.Paint(Blueprint)));
    }

    public string Id { get; }
    public int Size { get; }
    public Palette Colors { get; }
    public Mood Mood { get; }
    public Action<Site> LayOut { get; }

    /// <summary>Where players can be. Invisible walls stand along it.</summary>
    public Region Outline { get; init; }

    /// <summary>Every point of the plan has a twin across the middle. Lay such a map out on <see cref="Site.Mirrored"/>.</summary>
    public bool IsSymmetrical { get; init; }

    /// <summary>Makes the particles that fall around the camera, such as leaves. Snow comes with the battle's ambience.</summary>
    public Func<Particles>? Weather { get; init; }

    public Blueprint Blueprint => blueprint.Value;
    public MapPlan Plan => plan.Value;
    public MapScenery Scenery => scenery.Value;

    /// <summary>The map from above with north up, from edge to edge.</summary>
    public Sprite Picture => picture.Value;

    /// <summary>Shares a large value for as long as somebody holds it, and builds it again when it was collected.</summary>
    sealed class WeakLazy<T>(Func<T> build) where T : class
    {
        readonly WeakReference<T?> kept = new(null);

        public T Value
        {
            get
            {
                lock (kept)
                {
                    if (!kept.TryGetTarget(out var value)) kept.SetTarget(value = build());
                    return value;
                }
            }
        }
    }
}
