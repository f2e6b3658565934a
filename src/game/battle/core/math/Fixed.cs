namespace Game.Battle.Core;

/// <summary>
/// Converts between hundredths and floats. The conversion uses single precision on purpose: a value that is converted to a float and
/// back may lose a hundredth, and both ends of the connection have to arrive at the same result.
/// </summary>
static class Fixed
{
    public static float ToFloat(int hundredths) => hundredths * 0.01f;
    public static int FromFloat(float value) => (int)(value * 100f);
}
