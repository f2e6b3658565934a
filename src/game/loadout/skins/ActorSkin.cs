using System.Text.RegularExpressions;
using Game.Backend;
using Game.Battle.Core;

namespace Game.Loadout;

/// <summary>
/// The six skin names of an outfit, parsed. A name reads "Part-object:material$subObject:subMaterial"; the properties of a part
/// whose name does not match are null.
/// </summary>
public sealed partial class ActorSkin
{
    public const string DefaultSpray = "Spray-Spray1";
    public const string DefaultBackpack = "Backpack-BackpackDefault:Backpack1";

    readonly (string Object, string Material, string? SubObject, string? SubMaterial)? headType;
    readonly (string? Object, string? Material)? bodyType, legsType, backpackType;
    readonly (string Object, bool ShowsHead)? suitsType;

    ActorSkin(string head, string? body, string? legs, string? spray, string? backpack, string? suit)
    {
        Head = head;
        Body = body;
        Legs = legs;
        Spray = spray;
        Backpack = backpack;
        Suit = suit;
        headType = ParseHeadType(head);
        bodyType = ParseTuple2Type(body);
        legsType = ParseTuple2Type(legs);
        SprayTexture = ParseSprayType(spray);
        backpackType = ParseTuple2Type(backpack);
        suitsType = ParseSuitType(suit);
    }

    [GeneratedRegex(@"([A-Za-z]+)\-([A-Za-z0-9]+)\:?([A-Za-z0-9]+)\$?([A-Za-z0-9]*)\:?([A-Za-z0-9]*)?")]
    public static partial Regex TypeRegex { get; }

    public string Head { get; }
    public string? Body { get; }
    public string? Legs { get; }
    public string? Spray { get; }
    public string? Backpack { get; }
    public string? Suit { get; }

    public string? HeadObject => headType?.Object;
    public string? HeadMaterial => headType?.Material;
    public string? HeadSubObject => headType?.SubObject;
    public string? HeadSubMaterial => headType?.SubMaterial;
    public string? BodyObject => bodyType?.Object;
    public string? BodyMaterial => bodyType?.Material;
    public string? LegsObject => legsType?.Object;
    public string? LegsMaterial => legsType?.Material;
    public string? SprayTexture { get; }
    public string? BackpackObject => backpackType?.Object;
    public string? BackpackMaterial => backpackType?.Material;
    public string? SuitObject => suitsType?.Object;

    /// <summary>Whether the head stays visible under the suit; true without a suit.</summary>
    public bool SuitHeadEnabled => suitsType?.ShowsHead ?? true;

    /// <summary>Returns null when the head's name is missing or the suit's flag is no boolean.</summary>
    public static ActorSkin? From(HiveActor actor) =>
        From(actor.HeadSkin, actor.BodySkin, actor.LegsSkin, actor.SpraySkin, actor.BackpackSkin, actor.SuitSkin);

    /// <inheritdoc cref="From(HiveActor)"/>
    public static ActorSkin? From(MetaPlayer player) =>
        From(player.Head, player.Body, player.Legs, player.Spray, player.Backpack, player.Suit);

    static ActorSkin? From(string? head, string? body, string? legs, string? spray, string? backpack, string? suit) =>
        head == null || HasBadFlag(suit) ? null : new(head, body, legs, spray, backpack, suit);

    /// <summary>The name of a skin's icon, or null. The type is one of the words of <see cref="SkinTypeExtensions"/>.</summary>
    public static string? AsSprite(string? type, string? name) => type switch
    {
        SkinTypeExtensions.HeadType => ParseHeadType(name) is { } head ? head.Object + head.SubObject : null,
        SkinTypeExtensions.SprayType => ParseSprayType(name),
        SkinTypeExtensions.BackpackType => ParseTuple2Type(name)?.Object,
        SkinTypeExtensions.SuitType => ParseSuitType(name)?.Object,
        _ => ParseTuple2Type(name)?.Material,
    };

    /// <summary>The names of a skin's materials: two for a head that wears something, else one. Null without a name.</summary>
    public static string?[]? AsMaterials(string? type, string? name)
    {
        if (name == null) return null;
        var parts = ParseHeadType(name);
        return type == SkinTypeExtensions.HeadType && parts?.SubMaterial is { } sub ? [parts.Value.Material, sub] : [parts?.Material];
    }

    public static (string Object, string Material, string? SubObject, string? SubMaterial)? ParseHeadType(string? name) =>
        Match(name) is { } groups
            ? (groups[2].Value, groups[3].Value, ParseGroupValue(groups[4].Value), ParseGroupValue(groups[5].Value))
            : null;

    public static (string? Object, string? Material)? ParseTuple2Type(string? name) =>
        Match(name) is { } groups ? (ParseGroupValue(groups[2].Value), ParseGroupValue(groups[3].Value)) : null;

    /// <summary>A spray's name has no colon, so the grammar splits off its last character: the two groups are joined again.</summary>
    public static string? ParseSprayType(string? name) =>
        Match(name) is { } groups ? ParseGroupValue(groups[2].Value + groups[3].Value) : null;

    public static (string Object, bool ShowsHead)? ParseSuitType(string? name) =>
        Match(name) is { } groups && bool.TryParse(groups[3].Value, out var showsHead) ? (groups[2].Value, showsHead) : null;

    public static string? ParseGroupValue(string? value) => value is null or "" or "null" ? null : value;

    static bool HasBadFlag(string? suit) => Match(suit) != null && ParseSuitType(suit) == null;

    static GroupCollection? Match(string? name) => name != null && TypeRegex.Match(name) is { Success: true } match ? match.Groups : null;
}
