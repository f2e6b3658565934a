/*
 * Reads compiled types by reflection and fails when an area of the game uses a type that it must
 * not know. Each fact hands AssertNone the types to check and a predicate for what is forbidden to
 * them. AssertNone gathers what they use through TypesUsedBy, which reads base types, fields and
 * parameters and leaves method bodies to TypesInBody. Areas are namespaces below Game, so moving a
 * type can change which rules bind it.
 */
using System.Reflection;
using System.Reflection.Emit;
using Game.Backend;
using Game.Battle.Core;
using Game.Battle.Net;
using Game.Battle.Server;
using Game.Storage;
using GameEngine;
using LocalBackend;

namespace Tests;

/// <summary>The dependencies that must not exist inside the game, checked against the compiled code.</summary>
public class ArchitectureTests
{
    /// <summary>
    /// DeclaredOnly keeps inherited members out, which would otherwise be blamed on every subclass.
    /// </summary>
    const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>
    /// Keyed by the signed value: a two-byte code such as 0xFE01 is -511 here, so a lookup has to
    /// cast to short.
    /// </summary>
    static readonly Dictionary<short, OpCode> opCodes =
        typeof(OpCodes).GetFields().Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    static readonly Type[] game = typeof(GameMeta).Assembly.GetTypes();

    /// <summary>
    /// The dot added at the end makes whole segments match: "Menu" covers Game.Menu and
    /// Game.Menu.Parts, but not Game.MenuTools.
    /// </summary>
    static bool IsIn(Type type, params string[] areas) => areas.Any(area => $"{type.Namespace}.".StartsWith($"Game.{area}."));

    static bool IsScreen(Type type) => IsIn(type, "Battle.Hud", "Menu", "Shell") || IsIn(type, "Ui") && IsSceneType(type);

    static bool IsSceneType(Type type) => type.IsAssignableTo(typeof(SceneObject)) || type.IsAssignableTo(typeof(Component));

    /// <summary>
    /// Lambdas and iterators live in nested types; climbing out gives the class that a reader can
    /// find.
    /// </summary>
    static Type Outermost(Type type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    [Fact]
    public void The_rules_use_no_view_no_scene_object_and_no_menu() => AssertNone(
        game.Where(type => IsIn(type, "Battle.Core", "Actors")),
        used => IsIn(used, "Battle.Render", "Ui") || IsScreen(used) || IsSceneType(used));

    [Fact]
    public void Transport_server_and_bots_know_no_HUD_and_no_menu()
    {
        // These may know both sides, and so may the types nested in them, because Outermost is
        // what gets compared.
        Type[] joints = [typeof(HiveBehaviour), typeof(HiveScene), typeof(HiveWireBehaviour)];
        AssertNone(
            game.Where(type => IsIn(type, "Battle.Server", "Battle.Net") && !joints.Contains(Outermost(type))),
            used => IsIn(used, "Battle.Hud", "Menu"));
    }

    [Fact]
    public void Content_knows_no_screen() => AssertNone(game.Where(type => IsIn(type, "Content")), IsScreen);

    [Fact]
    public void The_local_backend_touches_no_scene_object_and_no_game_state()
    {
        Type[] state =
        [
            typeof(Scenes), typeof(Physics), typeof(Navigation), typeof(Chance), typeof(Preferences), typeof(PrefsStorage),
            typeof(GameMeta), typeof(HiveMemory), typeof(MetaManager), typeof(MetaPlayer), typeof(Remotes),
        ];
        AssertNone(typeof(LocalBackendServer).Assembly.GetTypes(), used => IsSceneType(used) || state.Contains(used));
    }

    static void AssertNone(IEnumerable<Type> users, Func<Type, bool> isForbidden)
    {
        var uses = users.SelectMany(user => TypesUsedBy(user).Select(used => (user, used))).ToList();
        // A filter that matches nothing, say after a namespace was renamed, would otherwise pass
        // without checking anything.
        Assert.NotEmpty(uses);
        var breaches = uses.Where(use => isForbidden(use.used)).Select(use => $"{Outermost(use.user).Name} uses {use.used.Name}");
        Assert.True(!breaches.Any(), string.Join('\n', breaches.Distinct()));
    }

    /// <summary>
    /// Properties and events need no case, since their accessors are methods of the type as well.
    /// The last step unpacks one level: List&lt;Foo&gt; gives Foo and the list, Foo[] gives Foo.
    /// </summary>
    static IEnumerable<Type> TypesUsedBy(Type type) => type.GetMembers(Declared)
        .SelectMany(member => member switch
        {
            FieldInfo field => [field.FieldType],
            MethodBase method => method.GetParameters().Select(p => p.ParameterType).Concat(TypesInBody(method)),
            _ => [],
        })
        .Append(type.BaseType ?? typeof(object))
        .SelectMany(used => used.GenericTypeArguments.Append(used.GetElementType() ?? used));

    static IEnumerable<Type> TypesInBody(MethodBase method)
    {
        var il = method.GetMethodBody()?.GetILAsByteArray() ?? [];
        // Asking a constructor for generic arguments throws, hence the check.
        var methodArguments = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (var at = 0; at < il.Length;)
        {
            var code = opCodes[il[at] == 0xFE ? (short)(0xFE00 | il[at + 1]) : il[at]];
            at += code.Size;
            if (code.OperandType is OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineType or OperandType.InlineTok)
            {
                var token = BitConverter.ToInt32(il, at);
                // A token may stand for a T of the class or the method, so both sets of arguments
                // are needed to resolve it.
                var member = method.Module.ResolveMember(token, method.DeclaringType!.GetGenericArguments(), methodArguments)!;
                yield return member as Type ?? member.DeclaringType!;
            }
            // Skips the operand, or its bytes would be read as codes. A switch has a count and
            // then four bytes per target: 3 targets take 16.
            at += code.OperandType switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
                OperandType.InlineVar => 2,
                OperandType.InlineI8 or OperandType.InlineR => 8,
                OperandType.InlineSwitch => 4 + 4 * BitConverter.ToInt32(il, at),
                _ => 4,
            };
        }
    }
}
