using System.Reflection;
using System.Runtime.CompilerServices;

namespace GameEngine;

/// <summary>
/// JIT-compiles code on a worker thread ahead of its first call, which would otherwise stall a frame. It runs none of that
/// code, not even static constructors.
/// </summary>
public static class Precompiler
{
    const BindingFlags Declared =
        BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    /// <summary>Compiles the methods and constructors of the types. Generic ones are skipped: their arguments are unknown.</summary>
    public static Task CompileAsync(IEnumerable<Type> types) => Task.Run(() =>
    {
        foreach (var type in types.Where(type => !type.ContainsGenericParameters))
            foreach (var method in type.GetMembers(Declared).OfType<MethodBase>())
                if (!method.ContainsGenericParameters && method.GetMethodBody() != null) RuntimeHelpers.PrepareMethod(method.MethodHandle);
    });
}
