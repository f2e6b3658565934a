/*
 * Pins down where the project's own list helpers agree with the language's queries and where they
 * differ: they return finished lists, name the missing argument, and in part accept null
 * collections. The tests are independent of each other.
 */
using Game.Util;

namespace Tests.Util;

public class ListQueryTests : EngineTest
{
    [Fact]
    public void Queries_name_what_is_missing()
    {
        List<int> list = [1], none = null!;
        Assert.Equal("predicate", Assert.Throws<ArgumentNullException>(() => RichLinq.Where(list, null!)).ParamName);
        // Both arguments are null here, which shows that the source is checked before the
        // predicate.
        Assert.Equal("source", Assert.Throws<ArgumentNullException>(() => RichLinq.Where(none, null!)).ParamName);
        Assert.Equal("accumulator", Assert.Throws<ArgumentNullException>(() => RichLinq.Aggregate(list, 0, null!)).ParamName);
        Assert.Equal("second", Assert.Throws<ArgumentNullException>(() => RichLinq.Except(list, null!)).ParamName);
        Assert.Equal("range", Assert.Throws<ArgumentNullException>(() => list.Randomize(null!)).ParamName);
    }

    [Fact]
    public void Lists_are_queried_by_our_own_loops()
    {
        int[] numbers = [1, 1, 2];
        var kept = numbers.Where(n => n > 0);
        Assert.IsType<List<int>>(kept); // the language's own query would be a lazy view
        // Repeated elements stay, whereas the language's own Except would return a single 1.
        Assert.Equal([1, 1], numbers.Except([2]));
        Assert.Equal(["b", "a"], new[] { "b", "a", "b" }.Distinct());
        Assert.Equal(4, numbers.Aggregate(0, (sum, n) => sum + n));
        Assert.Equal(-1, numbers.FindIndex(n => n == 5));
        // The key 1 occurs twice, and a duplicate throws instead of overwriting.
        Assert.Throws<ArgumentException>(() => numbers.ToDictionary(n => n));
        // A negative count gives an empty result, where Enumerable.Repeat would throw.
        Assert.Empty(RichLinq.Repeat("x", -1));
    }

    [Fact]
    public void Random_order_holds_every_element_once()
    {
        var numbers = Enumerable.Range(0, 20).ToArray();
        var order = numbers.Randomize(new Random(3));
        var first = order.ToList();
        Assert.Equal(numbers, first.Order());
        // Each enumeration draws a new order from the same Random, so a caller that needs a stable
        // one has to keep a list, as first does.
        Assert.NotEqual(first, order.ToList());

        var mixed = numbers.ToList();
        // Shuffles the list in place. Sorting it afterwards proves that no element was lost or
        // doubled.
        RichEnumerable.Shuffle(mixed);
        Assert.NotEqual(numbers, mixed);
        Assert.Equal(numbers, mixed.Order());
    }

    [Fact]
    public void Missing_collections_are_forgiven()
    {
        Dictionary<string, string> map = new() { ["a"] = "b" };
        Assert.Equal("b", map.GetSafe("a"));
        // A null key is answered with null, though Dictionary itself would throw.
        Assert.Null(map.GetSafe(null));
        Assert.False(((Dictionary<string, string>?)null).ContainsKeySafe("a"));
        Assert.Null(((List<string>?)null).RandomItem());
        Assert.Null(((IEnumerable<string>?)null).RandomElement());
        Assert.Equal("", ((IEnumerable<string>?)null).AsString("-"));
        Assert.Equal("a-b", new[] { "a", "b" }.AsString("-"));
        Assert.True(((Dictionary<string, string>?)null).IsNullOrEmpty());
    }
}
