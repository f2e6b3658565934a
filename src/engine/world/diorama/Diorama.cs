using System.Numerics;
using System.Runtime.CompilerServices;

namespace GameEngine;

/// <summary>
/// Paints a still scene once, on the processor's cores, with what a frame cannot afford: any number of triangles, smooth edges, soft
/// shadows, ambient occlusion and ink lines. It runs on any thread and needs no window. A <see cref="WorldPicture"/> shows the result.
/// </summary>
public sealed class Diorama
{
    /// <summary>Painting takes only a share of the cores: it runs beside the program's start, whose tasks must not wait for it.</summary>
    public static ParallelOptions Workers { get; } = new() { MaxDegreeOfParallelism = (Environment.ProcessorCount + 2) / 3 };

    /// <summary>The picture's width and height, in the units that <see cref="View"/> leads to.</summary>
    public required Vector2 Size { get; init; }

    /// <summary>The picture's height in pixels.</summary>
    public required int Rows { get; init; }

    /// <summary>From the scene to the picture: x to the right and y up from its centre, z away from the viewer.</summary>
    public required Matrix4x4 View { get; init; }

    /// <summary>Its direction is in the scene's space. The sky runs from its fog at the horizon to its zenith at the top.</summary>
    public required Light Light { get; init; }

    /// <summary>The box of the scene that has shadows and ambient occlusion.</summary>
    public required (Vector3 Min, Vector3 Max) Bounds { get; init; }

    /// <summary>The scene's z at which the haze begins, and that at which it would hide everything.</summary>
    public required (float From, float To) Haze { get; init; }

    /// <summary>The horizon's y in the picture.</summary>
    public required float Horizon { get; init; }

    public DioramaPicture Paint(IReadOnlyList<DioramaPart> parts) => new Painter(this, DioramaFace.Of(parts, Light)).Paint();

    sealed class Painter
    {
        /// <summary>Samples along each side of a pixel.</summary>
        const int Fine = 2;

        const float ShadowTexels = 18, ShadowGap = 0.12f, OcclusionTexels = 4, OcclusionReach = 2, Vignette = 0.16f;

        /// <summary>A line is drawn around what lies this much nearer than its background, in the picture's units.</summary>
        const float InkGap = 0.16f;

        const int InkSamples = 3;

        static readonly Vector3 occluded = new(0.64f, 0.68f, 0.76f), ink = new(0.4f, 0.4f, 0.5f);

        readonly Diorama scene;
        readonly DioramaFace[] faces;
        readonly DioramaPicture picture;
        readonly DepthRaster raster;
        readonly DepthView fromSun, fromAbove;
        readonly Matrix4x4 toScene;
        readonly Vector3 fog, zenith;
        readonly int width;

        public Painter(Diorama scene, DioramaFace[] faces)
        {
            this.scene = scene;
            this.faces = faces;
            fromSun = new(faces, scene.Light.Direction, scene.Bounds, ShadowTexels);
            fromAbove = new DepthView(faces, -Vector3.UnitY, scene.Bounds, OcclusionTexels).Blur(16, -scene.Bounds.Min.Y);
            picture = new(scene.Size, scene.Rows);
            width = picture.Width * Fine;
            var scale = scene.Rows * Fine / scene.Size.Y;
            var toSamples = scene.View * Matrix4x4.CreateScale(scale, -scale, 1)
                * Matrix4x4.CreateTranslation(width / 2f - 0.5f, scene.Rows * Fine / 2f - 0.5f, 0);
            Matrix4x4.Invert(toSamples, out toScene);
            raster = new(faces, toSamples, width, scene.Rows * Fine);
            fog = Plain(scene.Light.Fog);
            zenith = Plain(scene.Light.Zenith);
        }

        public DioramaPicture Paint()
        {
            var samples = width * (DepthRaster.BandRows + 2 * DepthRaster.Margin);
            var next = -1;
            Parallel.For(0, Workers.MaxDegreeOfParallelism, _ =>
            {
                var (depths, indices) = (new float[samples], new int[samples]);
                for (int band; (band = Interlocked.Increment(ref next)) < raster.BandCount;) PaintBand(band, depths, indices);
            });
            return picture;
        }

        static Vector3 Plain(Color color) => new Vector3(color.R, color.G, color.B) / 255;

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        void PaintBand(int band, float[] depths, int[] indices)
        {
            int first = band * DepthRaster.BandRows, top = first - DepthRaster.Margin;
            raster.Fill(band, top, depths, indices);
            for (var row = first / Fine; row < Math.Min(picture.Height, (first + DepthRaster.BandRows) / Fine); row++)
            {
                var height = 0.5f - row / (float)picture.Height;
                var elevation = (height * scene.Size.Y - scene.Horizon) / (scene.Size.Y / 2 - scene.Horizon);
                var sky = Vector3.Lerp(fog, zenith, Math.Clamp(elevation, 0, 1));
                for (var column = 0; column < picture.Width; column++)
                {
                    Vector3 sum = default, color = default;
                    var (shaded, farthest, tag) = (int.MinValue, float.MinValue, (byte)0);
                    for (var sample = 0; sample < Fine * Fine; sample++)
                    {
                        int x = column * Fine + sample % Fine, y = row * Fine + sample / Fine, at = (y - top) * width + x;
                        var (index, depth) = (indices[at], depths[at]);
                        if (index != shaded)
                        {
                            shaded = index;
                            color = index < 0 ? sky : Shade(faces[index], Vector3.Transform(new(x, y, depth), toScene));
                            if (index >= 0) tag = Math.Max(tag, faces[index].Tag);
                        }
                        farthest = float.MaxNative(farthest, depth);
                        sum += IsInked(depths, at) ? color * ink : color;
                    }
                    var outwards = new Vector2(column / (float)picture.Width - 0.5f, float.MinNative(height, 0)).LengthSquared() * 4;
                    picture.Set(column, row, sum / (Fine * Fine) * (1 - Vignette * outwards), farthest, tag);
                }
            }
        }

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        bool IsInked(float[] depths, int at)
        {
            var above = float.MinNative(depths[at - InkSamples * width], depths[at + InkSamples * width]);
            var nearest = float.MinNative(above, float.MinNative(depths[at - InkSamples], depths[at + InkSamples]));
            return depths[at] - nearest > InkGap && nearest < picture.FarthestDepth;
        }

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        Vector3 Shade(in DioramaFace face, Vector3 point)
        {
            var color = Vector3.Lerp(face.Shade, face.Lit, fromSun.Visibility(point + face.Normal * ShadowGap));
            var cover = float.ClampNative(fromAbove.Cover(point + face.Normal * 0.7f) / OcclusionReach + 0.4f * face.Normal.Y, 0, 1);
            color *= Vector3.Lerp(Vector3.One, occluded, cover * (2 - cover) * (1 - face.Glow));
            return Vector3.Lerp(color, fog, float.ClampNative((point.Z - scene.Haze.From) / (scene.Haze.To - scene.Haze.From), 0, 1));
        }
    }
}
