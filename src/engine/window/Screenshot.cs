/*
 * Reads the window's framebuffer back from OpenGL, turns its rows over and encodes them;
 * GameWindow.Draw calls it before Present, because a swap leaves that buffer's contents undefined.
 */
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace GameEngine;

/// <summary>Writes the window's framebuffer to a PNG file.</summary>
static class Screenshot
{
    public static unsafe void Save(string path)
    {
        int width = Screen.Width, height = Screen.Height;
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));
        var rows = new byte[width * height * 4];
        var gl = Graphics.Gl;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, 0);
        // Rows of four-byte pixels already end on this alignment, so no padding overruns the
        // array.
        gl.PixelStore(PixelStoreParameter.PackAlignment, 4);
        fixed (byte* bytes = rows) gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, bytes);
        // With a height of 3, bitmap row 0 comes from row 2 of the array.
        for (var y = 0; y < height; y++) // OpenGL stores the bottom row first
            Marshal.Copy(rows, (height - 1 - y) * width * 4, bitmap.GetPixels() + y * width * 4, width * 4);
        // The full path gives even a bare file name a folder.
        if (Path.GetDirectoryName(Path.GetFullPath(path)) is { } folder) Directory.CreateDirectory(folder);
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
