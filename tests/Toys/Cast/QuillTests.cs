using Toybox.Toys.Animals;

namespace Toybox.Toys.Tests;

public sealed class QuillTests
{
    [Fact]
    public void Quills_do_not_get_thicker_each_time_a_model_is_built()
    {
        var quills = new Quills(Vector3.One, Count: 30, Length: .2f, Palette.Cocoa);

        var first = Model.Create(quills.Draw);
        Assert.NotEmpty(first[DetailLevel.Far].Vertices);

        var second = Model.Create(quills.Draw);

        Assert.Equal(first[DetailLevel.Near].Vertices, second[DetailLevel.Near].Vertices);
    }
}
