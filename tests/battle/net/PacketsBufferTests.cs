/*
 * Fills a PacketsBuffer with more than it keeps, then drains it frame by frame to see what is left
 * and in which order.
 */
using Game.Battle.Core;
using Game.Battle.Net;

namespace Tests.Battle.Net;

public class PacketsBufferTests
{
    [Fact]
    public void A_frame_gets_the_newest_of_each_code_and_the_oldest_of_the_last_five_shots()
    {
        var buffer = new PacketsBuffer();
        for (byte i = 1; i <= 7; i++)
            foreach (var code in new[] { Codes.ZoneDamageTrigger, Codes.ShotTrigger, Codes.DynamicWorld })
                Assert.True(buffer.TryAdd(code, [i]));
        // A code that the buffer doesn't take is refused, and the caller learns it from the
        // result.
        Assert.False(buffer.TryAdd(Codes.KillTrigger, []));

        // Of shots 1 to 7 the last five remain and leave one per frame, 3 to 7, so the sixth frame
        // is empty.
        var frames = Enumerable.Range(0, 6).Select(_ =>
        {
            var handled = new List<string>();
            buffer.Process((code, body) => handled.Add($"{code}:{body![0]}"));
            return string.Join(' ', handled);
        });
        Assert.Equal(["99:7 39:3 33:7", "39:4", "39:5", "39:6", "39:7", ""], frames.ToArray());
    }
}
