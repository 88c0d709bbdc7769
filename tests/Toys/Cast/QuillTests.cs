using Toybox.Toys.Animals;

namespace Toybox.Toys.Tests;

public sealed class QuillTests
{
    [Fact]
    public void Quills_do_not_get_thicker_each_time_a_model_is_built()
    {
        var draw = AnimalParts.CreateQuills(Vector3.One, count: 30, length: .2f, Palette.Cocoa);

        var first = Model.Create(draw);
        Assert.NotEmpty(first[DetailLevel.Far].Vertices);
        var second = Model.Create(draw);

        Assert.Equal(first[DetailLevel.Near].Vertices, second[DetailLevel.Near].Vertices);
    }
}
