namespace Game.Battle.Core;

/// <summary>
/// Hundredths and floats. The scale factors are applied in single precision on purpose: a point that goes to a float and
/// back may come out a hundredth closer to zero, and it has to do so on both ends of the wire.
/// </summary>
static class Fixed
{
    public static float ToFloat(int hundredths) => hundredths * 0.01f;
    public static int FromFloat(float value) => (int)(value * 100f);
}
