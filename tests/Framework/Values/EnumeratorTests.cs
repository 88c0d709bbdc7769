/*
 * Checks that a sequence made from an enumerator starts after its current element, 2, and that
 * taking 3 and 4 leaves 5.
 */
using Mobbi.Private.Extensions;

namespace Toybox.Framework.Tests;

public sealed class EnumeratorTests
{
    [Fact]
    public void Enumerator_continues_as_a_sequence_from_its_current_position()
    {
        var numbers = Enumerable.Range(1, 5).GetEnumerator();
        numbers.MoveNext();
        numbers.MoveNext();
        Assert.Equal([3, 4], numbers.ToIEnumerable().Take(2));
        Assert.Equal([5], numbers.ToIEnumerable());
    }
}
