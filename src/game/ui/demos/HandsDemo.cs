/*
 * Draws a keyboard with lit movement keys, a still left hand over it and a right hand that slides
 * with its mouse. The constructor lays blank keys first and real key caps at matching places, then
 * adds the hands. Only the group of mouse and right hand moves afterwards, when the base class
 * calls Show. BlankKeys and Hand paint themselves on the canvas, where y grows downwards, while
 * the positions of elements grow upwards.
 */
using System.Numerics;
using SkiaSharp;

namespace Game.Ui;

/// <summary>A desk from above: the left hand on the movement keys, the right hand on the mouse. 900 by 440 units.</summary>
public sealed class HandsDemo : ControlDemo
{
    const float Pitch = 66, KeySide = 58;

    /// <summary>
    /// Resting points measured from the middle of the demo; the caps and the left hand hang on the
    /// first, the moving group on the second.
    /// </summary>
    static readonly Vector2 keys = new(-232, 92), mouseRest = new(316, 84);

    readonly Element rightHand;

    public HandsDemo() : base("Hands demo", periodSeconds: 2.4f)
    {
        Size = new(900, 440);
        Children.Add(new Plate("Keyboard") { AnchoredPosition = new(-132, 62), Size = new(620, 300), Look = Style.Quiet });
        Children.Add(new BlankKeys { AnchoredPosition = new(-132, 62), Size = new(588, 4 * Pitch) });
        foreach (var action in MoveKeysPicture.Actions)
        {
            // Column and row are steps from the middle key of the lower row, and any action not
            // named here lands on that key.
            var (column, row) = action switch
            {
                GameAction.MoveUp => (0, 1),
                GameAction.MoveLeft => (-1, 0),
                GameAction.MoveRight => (1, 0),
                _ => (0, 0),
            };
            Children.Add(new KeyCap(action, KeySide)
            {
                Anchor = Anchor.Center, AnchoredPosition = keys + new Vector2(column, row) * Pitch + new Vector2(-32, 3),
                LitColor = Style.Move, IsLit = true,
            });
        }
        Children.Add(new Hand(Style.Move, isLeft: true, spread: 1.25f) { AnchoredPosition = keys + new Vector2(-32, -166) });
        // Mouse and hand share a parent, so moving that one element keeps the hand on the mouse.
        Children.Add(rightHand = new("Right hand")
        {
            HasOwnLayer = true,
            Children =
            {
                new MousePicture(236) { IsLeftLit = true, LitColor = Style.Aim },
                new Hand(Style.Aim, isLeft: false, spread: 1) { AnchoredPosition = new(4, -146) },
            },
        });
    }

    protected override void Show(float progress) =>
        rightHand.AnchoredPosition = mouseRest + new Vector2(12 * MathF.Sin(progress * MathF.Tau), 0);

    /// <summary>The keys that the lesson is not about: three rows and the space bar.</summary>
    sealed class BlankKeys() : Element("Keys")
    {
        protected override void Draw(SKCanvas canvas)
        {
            using var paint = Painting.Paint(Style.Inset.Bottom);
            const float gap = (Pitch - KeySide) / 2;
            // Each key sits in a cell of 66 units with 4 free on either side. A span of 6 gives 6
            // * 66 - 8 = 388 units, and the spans 2, 6 and 1 of the last row fill the same nine
            // columns as the rows above.
            void Key(int row, int column, int span = 1) =>
                canvas.FillRound(SKRect.Create(column * Pitch + gap - 3, row * Pitch + gap, span * Pitch - 2 * gap, KeySide), 9, paint);

            for (var row = 0; row < 3; row++)
                for (var column = 0; column < 9; column++) Key(row, column);
            Key(3, 0, span: 2);
            Key(3, 2, span: 6);
            Key(3, 8);
        }
    }

    /// <summary>The back of a hand in a fingerless glove. The middle finger points up from its centre.</summary>
    sealed class Hand : Element
    {
        static readonly Color skin = Color.Rgb(0xFFCFA3);

        /// <summary>Knuckle and tip of a right hand's thumb and fingers, from the top centre.</summary>
        static readonly (SKPoint Knuckle, SKPoint Tip, float Width)[] fingers =
        [
            (new(-34, 190), new(-84, 124), 38), (new(68, 140), new(84, 66), 30), (new(36, 124), new(48, 26), 35),
            (new(-36, 124), new(-48, 26), 35), (new(0, 120), new(0, 18), 35),
        ];

        readonly Color glove;
        readonly bool isLeft;
        /// <summary>
        /// Widens the tips only: at 1.25 the tips beside the middle finger move from 48 to 60 units
        /// out, close to the key pitch of 66. The middle one stays at 0.
        /// </summary>
        readonly float spread;

        public Hand(Color glove, bool isLeft, float spread) : base("Hand")
        {
            this.glove = glove;
            this.isLeft = isLeft;
            this.spread = spread;
            Size = new(260, 296);
        }

        protected override void Draw(SKCanvas canvas)
        {
            canvas.Save();
            canvas.Translate(Width / 2, 0);
            // The finger table describes a right hand, so a left one is mirrored about the
            // vertical middle line set just before.
            canvas.Scale(isLeft ? -1 : 1, 1);
            using var ink = Painting.Paint(Style.Ink);
            using var flesh = Painting.Paint(skin, skin.Shade(0.85f), 0, 170);
            using var cloth = Painting.Paint(Color.Lerp(glove, Color.White, 0.3f), glove, 100, 250);
            using var cuff = Painting.Paint(glove.Shade(0.7f));
            ink.StrokeCap = flesh.StrokeCap = SKStrokeCap.Round;
            foreach (var (knuckle, tip, width) in fingers)
            {
                var end = tip with { X = tip.X * spread };
                // The wider ink line goes first and leaves a rim of 4 units around the flesh.
                ink.StrokeWidth = width + 8;
                flesh.StrokeWidth = width;
                canvas.DrawLine(knuckle, end, ink);
                canvas.DrawLine(knuckle, end, flesh);
            }
            // Painted after the fingers to hide their knuckles; the cuff comes last and covers the
            // glove's lower 14 units.
            Outlined(new(-60, 104, 86, 250), 48, cloth);
            Outlined(new(-44, 236, 70, 286), 14, cuff);
            canvas.Restore();

            void Outlined(SKRect area, float radius, SKPaint paint)
            {
                canvas.FillRound(SKRect.Inflate(area, 4, 4), radius + 4, ink);
                canvas.FillRound(area, radius, paint);
            }
        }
    }
}
