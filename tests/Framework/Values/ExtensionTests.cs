/*
 * Covers small extension methods for vectors, colours, quaternions, sequences and function chains.
 * The tests need no running world, since they work on plain values.
 */
using Mobbi;
using R3;

namespace Toybox.Framework.Tests;

public sealed class ExtensionTests
{
    [Fact]
    public void With_and_Add_change_only_the_given_components()
    {
        Vector3 position = new(1, 2, 3);
        Assert.Equal(new(1, 5, 3), position.With(y: 5));
        Assert.Equal(new(1, 2, 2), position.Add(z: -1));
        Assert.Equal(new(0, 2), new Vector2(1, 2).With(x: 0));
        Assert.Equal(new(1, 4), new Vector2(1, 2).Add(y: 2));
        Assert.Equal(new(.1f, .2f, .3f, Alpha: 0), new RgbaColour(.1f, .2f, .3f).With(a: 0));
    }

    [Fact]
    public void Quaternion_is_scaled_in_all_of_its_components() =>
        Assert.Equal(new(-1, -2, -3, -4), new Quaternion(1, 2, 3, 4).ScaleBy(-1));

    [Fact]
    public void Single_elements_have_a_default_for_an_empty_sequence()
    {
        Assert.Equal(1, Numbers().FirstElement());
        Assert.Equal(3, Numbers().LastElement());
        // With 100 draws from three numbers it is practically impossible that one of them is
        // missing, so the random choice does not make the test unreliable.
        Assert.Equal([1, 2, 3], Enumerable.Range(0, 100).Select(_ => Numbers().RandomElement()).Distinct().Order());

        string[] empty = [];
        Assert.Equal("a", empty.FirstElement(defaultValue: "a"));
        Assert.Equal("b", empty.LastElement(defaultValue: "b"));
        Assert.Equal("c", empty.RandomElement(defaultValue: "c"));
        // Without a default value an empty sequence of strings gives null and does not throw.
        Assert.Null(empty.RandomElement());

        // An iterator offers neither an index nor a count, so the methods have to work by
        // enumeration alone.
        static IEnumerable<int> Numbers()
        {
            for (int i = 1; i <= 3; i++) yield return i;
        }
    }

    [Fact]
    public void Words_are_joined_with_a_separator() => Assert.Equal("x-y", new[] { "x", "y" }.Join("-"));

    [Fact]
    public void Value_can_be_passed_through_a_chain_of_functions()
    {
        var values = new List<int>();
        // With passes 3 to the list and returns it unchanged. When skips its action because 3 is
        // not above 5, and Map turns the value into "6".
        Assert.Equal("6", 3.With(values.Add).When(value => value > 5, values.Add).Map(value => $"{value * 2}"));
        Assert.Equal([3], values);
    }
}
