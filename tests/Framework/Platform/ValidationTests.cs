using System.Reflection;
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class ValidationTests
{
    public ValidationTests() => World.Start();

    [Fact]
    public void Required_field_must_contain_an_object_that_is_alive()
    {
        var cage = new SceneObject(name: "Cage").Add<Cage>();
        Assert.Equal("Property: door\nCage\ncannot be NULL", Validate(cage, "door"));

        cage.door = new SceneObject();
        Assert.Equal("", Validate(cage, "door"));

        cage.door.DestroyNow();
        Assert.NotEqual("", Validate(cage, "door"));
    }

    [Fact]
    public void Lists_and_strings_must_have_their_minimum_length()
    {
        var cage = new SceneObject(name: "Cage").Add<Cage>(static cage => cage.name = "ab");
        Assert.EndsWith("Must contain AT LEAST (1) item(s)", Validate(cage, "seeds"));
        Assert.Equal("Property: name\nCage\nMust contain AT LEAST (3) item(s)", Validate(cage, "name"));
        Assert.EndsWith("Must be Array, List, or String to use attribute properly", Validate(cage, "number"));

        cage.seeds = [1];
        Assert.Equal("", Validate(cage, "seeds"));
    }

    [Fact]
    public void Field_for_an_interface_is_set_to_the_component_that_implements_it()
    {
        var cage = new SceneObject(name: "Cage").Add<Cage>();
        Assert.EndsWith("cannot be NULL", Validate(cage, "singer"));

        cage.singer = cage;
        Assert.EndsWith("Must be of TYPE (ISinger)", Validate(cage, "singer"));

        var bird = cage.Add<Bird>();
        Assert.Equal("", Validate(cage, "singer"));
        Assert.Equal(bird, cage.singer);
    }

    [Fact]
    public void Empty_range_is_rejected() =>
        Assert.Throws<ArgumentOutOfRangeException>("minValue", () => new MinMaxRangeAttribute(1, 1));

    /// <summary>
    /// Validates a field with its validation attribute. Returns the error message, or an empty string if the value is valid.
    /// </summary>
    static string Validate(Cage cage, string fieldName)
    {
        var field = typeof(Cage).GetField(fieldName)!;
        var attribute = field.GetCustomAttribute<MobbiValidationAttribute>()!;
        return attribute.Validate(field, cage) ? "" : attribute.ErrorMessage;
    }

    interface ISinger;

    sealed class Bird : Component, ISinger;

    sealed class Cage : Component
    {
        [NotNull] public SceneObject? door;
        [NotEmpty] public List<int>? seeds;
        [ContainsAtLeast(3)] public string name = "";
        [ContainsAtLeast(1)] public int number = 1;
        [IsInterface(typeof(ISinger), AllowNull = false)] public Component? singer;
    }
}
