/*
 * Draws two pictures of the plan directly, then photographs the running scene for the other
 * sheets. For each place it moves the page's figure, lets the camera follow, saves a screenshot,
 * reads it back and draws it into a cell. All pictures land in the one folder, the single
 * screenshots included. The steps share the page's camera and do not restore it, so their order in
 * Write matters.
 */
using System.Numerics;
using Game.Content;
using Game.Content.Maps;
using GameEngine;
using SkiaSharp;

namespace Workbench.Gallery;

/// <summary>
/// Writes the contact sheets of a map into a folder: its picture with the plan's points, the whole scene from above, and every named
/// place through the battle's camera, both as a player sees it and with a wider view.
/// </summary>
sealed class MapSheets(MapPage page, string folder)
{
    const float WideFieldOfView = 68;
    const int Columns = 2, Rows = 3, CellWidth = 640, CellHeight = 360;

    static readonly SKTypeface typeface =
        SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "content/type/Rubik.ttf")) ?? SKTypeface.Default;

    readonly MapPlan plan = page.Design.Plan;

    /// <summary>
    /// Keeps letters and digits only, so "Old\nMill 2" becomes "OldMill2". MapPage.Start matches
    /// its argument against the same form, so a change here also changes what can be typed there.
    /// </summary>
    public static string FileName(MapPlace place) => string.Concat(place.Name.Where(char.IsLetterOrDigit));

    public async Task Write()
    {
        try
        {
            Directory.CreateDirectory(folder);
            WritePicture("picture", withPoints: false);
            WritePicture("plan", withPoints: true);
            await WritePlaces("", MapPage.BattleFieldOfView);
            await WritePlaces("-wide", WideFieldOfView);
            // Comes last, because it leaves the camera orthographic and turned downwards, and an
            // orthographic camera no longer follows the figure.
            await WriteFromAbove();
            Console.WriteLine($"{plan.Id}: {page.Design.Blueprint.Placements.Count} pieces, "
                + $"{page.Design.Scenery.Standing.Sum(mesh => mesh.TriangleCount):N0} triangles standing; points: {plan.Loot.Count} loot, "
                + $"{plan.Chests.Count} chests, {plan.AirDrops.Count} air drops, {plan.Zombies.Count} zombies");
        }
        finally
        {
            // Ends the program even if a sheet could not be written.
            GameWindow.EndAfterFrame();
        }
    }

    void WritePicture(string name, bool withPoints)
    {
        const int side = 1536;
        using var sheet = SKSurface.Create(new SKImageInfo(side, side));
        // Puts the map's centre at pixel 768, 768 and flips the vertical axis, since Y grows
        // downwards in the picture: a point at Y = Size / 2 lands on row 0.
        SKPoint At(Vector2 point) => new((0.5f + point.X / plan.Size) * side, (0.5f - point.Y / plan.Size) * side);
        page.Design.Picture.Draw(sheet.Canvas, SKRect.Create(side, side), Color.White);
        if (withPoints)
        {
            (IReadOnlyList<Vector2> Points, uint Color, float Radius)[] kinds =
            [
                (plan.Loot, 0xFFE030, 3), (plan.Landings, 0xFFFFFF, 5), (plan.Zombies, 0xE02020, 5), (plan.Chests, 0xFF8000, 7),
                (plan.AirDrops, 0x2060FF, 7), (plan.FinalCircles, 0xD030FF, 5),
            ];
            foreach (var (points, color, radius) in kinds)
            {
                using var paint = Painting.Paint(Color.Rgb(color));
                foreach (var point in points) sheet.Canvas.DrawCircle(At(point), radius, paint);
            }
            foreach (var place in plan.Places) Caption(sheet.Canvas, place, At(place.Center));
        }
        Save(sheet, name);
    }

    async Task WritePlaces(string suffix, float fieldOfView)
    {
        page.Camera.FieldOfView = fieldOfView;
        foreach (var (number, places) in plan.Places.Chunk(Columns * Rows).Index())
        {
            // The last sheet is only as high as it needs to be: 5 places take (5 + 1) / 2 = 3
            // rows, 2 places take one.
            using var sheet = SKSurface.Create(new SKImageInfo(Columns * CellWidth, (places.Length + Columns - 1) / Columns * CellHeight));
            foreach (var (index, place) in places.Index())
            {
                page.GoTo(place.Center);
                using var shot = await Screenshot(FileName(place) + suffix);
                // Fills the cells row by row: index 3 starts at 640, 360. The 4 pixels taken off
                // leave a gap between neighbours.
                var cell = SKRect.Create(index % Columns * CellWidth, index / Columns * CellHeight, CellWidth - 4, CellHeight - 4);
                sheet.Canvas.DrawImage(shot, cell, new SKSamplingOptions(SKFilterMode.Linear));
                Caption(sheet.Canvas, place, new(cell.MidX, cell.Bottom - 8));
            }
            Save(sheet, $"places{suffix}-{number + 1}");
        }
    }

    /// <summary>Joins four screenshots, because one is too coarse.</summary>
    async Task WriteFromAbove()
    {
        // Each view reaches a quarter of the covered length to either side of its centre, so four
        // of them tile the square. With 240 to cover, the centres lie at plus and minus 60 and
        // each view spans 120.
        var (camera, side, quarter) = (page.Camera, Screen.Height, (plan.Size + MapDesign.Margin) / 4);
        Light.Of(camera.Object.Scene).FogDistance = float.MaxValue;
        camera.Orthographic = true;
        camera.Size = quarter;
        camera.Object.Rotation = Directions.Euler(90, 0);
        using var sheet = SKSurface.Create(new SKImageInfo(2 * side, 2 * side));
        foreach (var (x, z) in Modelling.Corners)
        {
            camera.Object.Position = new(x * quarter, 40, z * quarter);
            using var shot = await Screenshot("above");
            // Negative z belongs in the lower half, because rows count downwards.
            var into = SKRect.Create(x < 0 ? 0 : side, z < 0 ? side : 0, side, side);
            // Cuts the middle square out of the wide screenshot: at 1280 by 720 it starts at
            // column 280.
            sheet.Canvas.DrawImage(shot, SKRect.Create((shot.Width - side) / 2, 0, side, side), into, SKSamplingOptions.Default);
        }
        // Overwrites the last of the four partial screenshots, which went to the same file name.
        Save(sheet, "above");
    }

    async Task<SKImage> Screenshot(string name)
    {
        // Two frames let the camera reach its new position and the scene be drawn from there; the
        // frame after the request lets the file be written before it is read.
        await Wait.Frames(2);
        GameWindow.SaveScreenshot(PathOf(name));
        await Wait.Frames(1);
        return SKImage.FromEncodedData(File.ReadAllBytes(PathOf(name)));
    }

    static void Caption(SKCanvas canvas, MapPlace place, SKPoint at)
    {
        using var font = new SKFont(typeface, 20);
        using var outline = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 4 };
        using var fill = Painting.Paint(Color.White);
        // The outline goes first, so that the white fill stays readable on top of it.
        foreach (var paint in new[] { outline, fill }) canvas.DrawText(place.Name.Replace('\n', ' '), at, SKTextAlign.Center, font, paint);
    }

    void Save(SKSurface sheet, string name)
    {
        using var image = sheet.Snapshot();
        using var png = image?.Encode();
        // Writes nothing if the picture could not be encoded.
        if (png != null) File.WriteAllBytes(PathOf(name), png.ToArray());
    }

    string PathOf(string name) => Path.Combine(folder, name + ".png");
}
