using System.Runtime.InteropServices;

namespace GameEngine;

/// <summary>Keeps glibc's heap, which holds the memory of Skia and of the graphics driver, from growing. Others are left alone.</summary>
public static unsafe class NativeHeap
{
    const int TrimThresholdOption = -1, MapThresholdOption = -3, MostArenasOption = -8;

    /// <summary>By itself, glibc gives nearly every thread a heap of its own, and each of them keeps what it once needed.</summary>
    const int MostArenas = 2;

    /// <summary>Just above a full HD picture: those are allocated too often to have fresh pages each time.</summary>
    const int LargeBlock = 8 << 20;

    /// <summary>What may stay free at the heap's end. A software driver takes and frees megabytes in every frame.</summary>
    const int Reserve = 32 << 20;

    /// <summary>Gives freed pages back to the system. By itself, glibc keeps all that lie below a block still in use.</summary>
    public static void Trim()
    {
        if (Find("malloc_trim") is not 0 and var trim) ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    /// <summary>
    /// Lets large blocks go back to the system when they are freed, which glibc by itself stops after the first one. Call it before
    /// the program starts its threads.
    /// </summary>
    public static void Tune()
    {
        var set = (delegate* unmanaged<int, int, int>)Find("mallopt");
        if (set == null) return;
        set(MapThresholdOption, LargeBlock);
        set(MostArenasOption, MostArenas);
        set(TrimThresholdOption, Reserve);
    }

    static nint Find(string function) =>
        NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), function, out var address) ? address : 0;
}
