using System.Numerics;

namespace Game.Content;

/// <summary>
/// Somebody made of rigid parts on a small skeleton: players, the menu's mannequin, zombies. It stands on its origin and
/// looks forward. Every piece it wears has its own mesh on each bone, so that pieces are exchanged one by one.
/// </summary>
public sealed partial class Figure : SceneObject, IDissolvable
{
    /// <summary>The line that sets figures and loot off from every ground in a battle.</summary>
    public static readonly Color BattleOutline = Color.Rgb(0x12152B);

    /// <summary>Things are a little larger in the hand, so that they are known from far above.</summary>
    const float HeldScale = 1.18f;

    readonly SceneObject[] bones = new SceneObject[Enum.GetValues<Bone>().Length];
    readonly Dictionary<(Bone, OutfitSlot), MeshView> views = [];
    readonly FigureShape shape;

    public Figure(FigureShape shape, string name = "figure") : base(name)
    {
        this.shape = shape;
        SceneObject Joint(Bone bone, SceneObject parent, Vector3 at)
        {
            var joint = new SceneObject(bone.ToString()) { LocalPosition = at };
            parent.Children.Add(joint);
            return bones[(int)bone] = joint;
        }
        var mirror = new Vector3(-1, 1, 1);
        var hips = Joint(Bone.Hips, this, new(0, shape.Hips, 0));
        var body = Joint(Bone.Body, hips, Vector3.Zero);
        Joint(Bone.Head, body, shape.Neck);
        var right = Joint(Bone.HandRight, Joint(Bone.ArmRight, body, shape.Shoulder), new(0, -shape.Arm, 0));
        var left = Joint(Bone.HandLeft, Joint(Bone.ArmLeft, body, shape.Shoulder * mirror), new(0, -shape.Arm, 0));
        Joint(Bone.FootRight, Joint(Bone.LegRight, hips, new(shape.Leg, 0, 0)), new(0, -shape.Knee, 0));
        Joint(Bone.FootLeft, Joint(Bone.LegLeft, hips, new(-shape.Leg, 0, 0)), new(0, -shape.Knee, 0));
        right.Children.Add(Grip = new("Grip") { LocalPosition = new(0, -shape.Hand, 0), LocalScale = new(HeldScale) });
        left.Children.Add(GripLeft = new("GripLeft") { LocalPosition = new(0, -shape.Hand, 0) });
        Animator = Add(new Animator { IsVisible = IsAnythingSeen });
    }

    public Animator Animator { get; }

    /// <summary>In the right palm. What hangs here is held by its origin and points forward when the figure aims.</summary>
    public SceneObject Grip { get; }

    /// <summary>In the left palm.</summary>
    public SceneObject GripLeft { get; }

    public SceneObject this[Bone bone] => bones[(int)bone];

    /// <summary>A foot touches the ground while it walks or runs; true for the left one.</summary>
    public event Action<bool>? Stepped;

    internal void Step(bool isLeft) => Stepped?.Invoke(isLeft);

    // ---- what it wears

    /// <summary>The colour of its skin; it shows wherever a piece leaves it bare.</summary>
    public Color Skin { get; private set; } = Color.Rgb(0xF2B98A);

    /// <summary>Puts a piece on in place of the one of its kind; none takes it off.</summary>
    public void Wear(OutfitSlot slot, OutfitPiece? piece)
    {
        if (piece?.Skin is { } own) Skin = own;
        var meshes = piece?.For(Skin);
        foreach (var bone in Enum.GetValues<Bone>())
        {
            var mesh = meshes?.GetValueOrDefault(bone);
            if (!views.TryGetValue((bone, slot), out var view))
            {
                if (mesh == null) continue;
                var part = new SceneObject(slot.ToString());
                view = views[(bone, slot)] = part.Add<MeshView>();
                Show(view);
                this[bone].Children.Add(part);
            }
            view.Mesh = mesh ?? Mesh.Empty;
        }
    }

    public void Wear(Outfit outfit)
    {
        var suit = outfit.Suit == null ? null : Outfits.Find(OutfitSlot.Suit, outfit.Suit);
        var head = Outfits.Find(OutfitSlot.Head, outfit.Head);
        var showsHead = suit == null || outfit.SuitShowsHead;
        Skin = head.Skin ?? Skin;
        Wear(OutfitSlot.Head, !showsHead ? null : suit is { CoversHair: true } ? head.Bare : head);
        Wear(OutfitSlot.Face, outfit.Face == null || !showsHead ? null : Outfits.Find(OutfitSlot.Face, outfit.Face));
        Wear(OutfitSlot.Body, suit != null ? null : Outfits.Find(OutfitSlot.Body, outfit.Body));
        Wear(OutfitSlot.Legs, suit != null ? null : Outfits.Find(OutfitSlot.Legs, outfit.Legs));
        Wear(OutfitSlot.Suit, suit);
        var backpack = outfit.Backpack == null ? null : Outfits.Find(OutfitSlot.Backpack, outfit.Backpack);
        Wear(OutfitSlot.Backpack, suit == null ? backpack : backpack?.Bare ?? backpack);
    }

    // ---- how it is shown

    Color outline;
    float dissolve;
    float glow;
    ShadowMode shadows;
    int layer;

    /// <summary>How much of it has crumbled away, from 0 to 0.99.</summary>
    public float Dissolve { get => dissolve; set { dissolve = value; Show(); } }

    /// <summary>How much it shines by itself, from 0 to 1: who was just struck.</summary>
    public float Glow { get => glow; set { glow = value; Show(); } }

    /// <summary>A line around it; clear for none.</summary>
    public Color Outline { get => outline; set { outline = value; Show(); } }

    public ShadowMode Shadows { get => shadows; set { shadows = value; Show(); } }

    public int Layer { get => layer; set { layer = value; Show(); } }

    /// <summary>Whom nobody sees, nobody needs to move: a match has a hundred figures, a window a dozen.</summary>
    bool IsAnythingSeen()
    {
        foreach (var view in views.Values)
            if (view.IsVisible) return true;
        return false;
    }

    void Show()
    {
        foreach (var view in views.Values) Show(view);
    }

    void Show(MeshView view)
    {
        view.Outline = outline;
        view.Dissolve = dissolve;
        view.Glow = glow;
        view.Shadows = shadows;
        view.Layer = layer;
    }
}
