using System.Globalization;
using System.Numerics;
using System.Text;
using SkiaSharp;

namespace GameEngine;

/// <summary>A text that is broken into lines and shaped, for measuring and drawing.</summary>
sealed class TextLayout : IDisposable
{
    /// <summary>The zero-width space, which marks a possible line break in languages written without spaces.</summary>
    const char Seam = '\u200B';

    readonly record struct Piece(FontFace Face, FontFace.Word Word, float Size, Color? Color, bool IsBlank)
    {
        public float Width => Word.Width * Size;
    }

    sealed class Line
    {
        public readonly List<Piece> Pieces = [];
        public float Width, Ascent, Descent, CapHeight;
    }

    readonly record struct Run(SKTextBlob Blob, float Size, Color? Color, int Line);

    readonly List<Line> lines = [];
    readonly List<Run> runs = [];
    readonly float lineSpacing;

    /// <param name="width">The maximum width of a line, which single words may exceed; infinite for no wrapping.</param>
    public TextLayout(string text, bool isRich, Font font, float size, float width, float lineSpacing)
    {
        FontSize = size;
        this.lineSpacing = lineSpacing;
        var styles = new List<RichText.Style>();
        if (isRich) text = RichText.Parse(text, styles);
        else styles.Add(new(0, null, null));
        Break(text, styles, font, size, width);
        foreach (var line in lines)
            Size = new(Math.Max(Size.X, line.Width), Size.Y + (line.Ascent + line.Descent) * lineSpacing);
    }

    public Vector2 Size { get; private set; }

    public float FontSize { get; }

    public int LineCount => lines.Count;

    /// <summary>Whether a word was longer than a line and had to be broken.</summary>
    public bool CutsWord { get; private set; }

    /// <summary>The caret's position after the last character.</summary>
    public float LastLineWidth => lines[^1].Width;

    void Break(string text, List<RichText.Style> styles, Font font, float size, float width)
    {
        var line = NewLine(font, size);
        var pieces = new List<Piece>();
        var hasSeams = text.Contains(Seam);
        for (var i = 0; i < text.Length;)
        {
            if (text[i] == Seam)
            {
                i++;
                continue;
            }
            if (text[i] == '\n')
            {
                line = NewLine(font, size);
                i++;
                continue;
            }
            var end = i + 1;
            if (text[i] == ' ') while (end < text.Length && text[end] == ' ') end++;
            else while (end < text.Length && !CanBreakBefore(text, end, hasSeams)) end++;

            Shape(text, i, end, styles, font, size, pieces);
            var wide = pieces.Sum(p => p.Width);
            if (line.Width + wide > width + 0.01f && text[i] != ' ')
            {
                if (line.Width > 0) line = NewLine(font, size);
                // A word longer than a line is broken at its limit.
                while (wide > width && end > i + 1)
                {
                    CutsWord = true;
                    end = PreviousCharacter(text, i, end);
                    Shape(text, i, end, styles, font, size, pieces);
                    wide = pieces.Sum(p => p.Width);
                }
            }
            foreach (var piece in pieces)
            {
                line.Pieces.Add(piece);
                line.Ascent = Math.Max(line.Ascent, piece.Face.Ascent * piece.Size);
                line.Descent = Math.Max(line.Descent, piece.Face.Descent * piece.Size);
                line.CapHeight = Math.Max(line.CapHeight, piece.Face.CapHeight * piece.Size);
            }
            line.Width += wide;
            i = end;
        }
        // Spaces at the end of a wrapped line have no width.
        foreach (var l in lines)
            while (!float.IsInfinity(width) && l.Pieces.Count > 0 && l.Pieces[^1].IsBlank)
            {
                l.Width -= l.Pieces[^1].Width;
                l.Pieces.RemoveAt(l.Pieces.Count - 1);
            }
    }

    Line NewLine(Font font, float size)
    {
        var line = new Line();
        lines.Add(line);
        var face = font.Faces[0];
        line.Ascent = face.Ascent * size;
        line.Descent = face.Descent * size;
        line.CapHeight = face.CapHeight * size;
        return line;
    }

    static bool CanBreakBefore(string text, int i, bool hasSeams)
    {
        var (before, next) = (text[i - 1], text[i]);
        // Half of the languages write "25 %" with a space: the sign must not begin a line.
        if (next == ' ' && i + 1 < text.Length && text[i + 1] == '%') return false;
        if (next is ' ' or '\n' or Seam) return true;
        if (before is '-' or '/' && char.IsLetter(next)) return true;
        // For Thai text without break marks, such as messages of players: breaks are allowed where a syllable certainly begins or ends.
        return !hasSeams && IsThai(before)
            && (next is >= 'เ' and <= 'ไ' && before is not (>= 'เ' and <= 'ไ') || before is 'ะ' or 'ๆ' && IsThai(next));
    }

    static bool IsThai(char c) => c is >= '\u0E00' and <= '\u0E7F';

    static int PreviousCharacter(string text, int start, int end)
    {
        var last = start;
        for (var i = start; i < end; i += StringInfo.GetNextTextElementLength(text, i)) last = i;
        return Math.Max(last, start + 1);
    }

    static void Shape(string text, int start, int end, List<RichText.Style> styles, Font font, float size, List<Piece> pieces)
    {
        pieces.Clear();
        for (var i = start; i < end;)
        {
            var style = styles.FindLastIndex(s => s.Start <= i);
            var styleEnd = style + 1 < styles.Count ? styles[style + 1].Start : text.Length;
            Rune.DecodeFromUtf16(text.AsSpan(i), out var first, out var length);
            var face = font.FaceFor(first.Value);
            var to = i + length;
            while (to < end && to < styleEnd)
            {
                Rune.DecodeFromUtf16(text.AsSpan(to), out var next, out length);
                // Combining marks stay with their base letter.
                var isMark = Rune.GetUnicodeCategory(next) is UnicodeCategory.NonSpacingMark or UnicodeCategory.SpacingCombiningMark;
                if (!isMark && font.FaceFor(next.Value) != face) break;
                to += length;
            }
            pieces.Add(new(face, face.Shape(text[i..to]), styles[style].Size ?? size, styles[style].Color, text[i] == ' '));
            i = to;
        }
    }

    void MakeRuns(int index)
    {
        var line = lines[index];
        var glyphs = new List<ushort>();
        var points = new List<SKPoint>();
        var x = 0f;
        for (var i = 0; i < line.Pieces.Count; i++)
        {
            var piece = line.Pieces[i];
            glyphs.AddRange(piece.Word.Glyphs);
            foreach (var p in piece.Word.Points) points.Add(new(x + p.X * piece.Size, p.Y * piece.Size));
            x += piece.Width;
            if (i + 1 < line.Pieces.Count && line.Pieces[i + 1] is var next
                && next.Face == piece.Face && next.Size == piece.Size && next.Color == piece.Color) continue;
            if (glyphs.Count == 0) continue;
            using var font = piece.Face.SizedFont(piece.Size);
            using var builder = new SKTextBlobBuilder();
            builder.AddPositionedRun(glyphs.ToArray(), font, points.ToArray());
            if (builder.Build() is { } blob) runs.Add(new(blob, piece.Size, piece.Color, index));
            glyphs.Clear();
            points.Clear();
        }
    }

    /// <summary>Draws all runs in their own colours or the given one; a forced colour keeps only their transparency.</summary>
    public void Draw(SKCanvas canvas, Vector2 room, Align align, Align vertical, SKPaint paint, Color color,
        bool isForced = false, float outline = 0, float drop = 0)
    {
        if (runs.Count == 0) // many texts are measured but never drawn
            for (var i = 0; i < lines.Count; i++) MakeRuns(i);
        var top = vertical switch
        {
            Align.Start => 0,
            Align.End => room.Y - Size.Y,
            // Centred between the top of the capitals and the baseline of the last line.
            _ => (room.Y - (Size.Y - (lines[0].Ascent - lines[0].CapHeight) - lines[^1].Descent)) / 2
                - (lines[0].Ascent - lines[0].CapHeight),
        };
        var at = 0;
        var baseline = top + lines[0].Ascent;
        foreach (var run in runs)
        {
            for (; at < run.Line; at++)
                baseline += (lines[at].Descent + lines[at + 1].Ascent) * lineSpacing;
            var own = run.Color ?? color;
            var shown = isForced ? color.Fade(own.A / 255f) : own;
            if (shown.A == 0) continue;
            paint.Color = shown.ToSkia();
            paint.StrokeWidth = outline * run.Size;
            var x = (int)align / 2f * (room.X - lines[run.Line].Width);
            canvas.DrawText(run.Blob, x, baseline + drop * run.Size, paint);
        }
    }

    public void Dispose()
    {
        foreach (var run in runs) run.Blob.Dispose();
        runs.Clear();
    }
}
