using Toybox.Toys.Food;

namespace Toybox.Toys.Tests.Things;

/// <summary>Tests for the models of modular toys, such as bricks, jigsaw pieces and pizza toppings.</summary>
public sealed class ToyPartTests
{
    [Fact]
    public void Bricks_of_the_same_size_share_a_model_and_have_pegs_on_top()
    {
        Toy red = Toy.Brick(Palette.Poppy, width: 4, depth: 2);
        Toy blue = Toy.Brick(Palette.Ocean, width: 4, depth: 2);
        Assert.Same(red.Model, blue.Model);
        Assert.NotEqual(red.Colour, blue.Colour);

        var pegs = red.Sockets.Where(static socket => socket.Kind == SocketKind.Peg).Select(static socket => socket.Position).ToList();
        Assert.Equal(8, pegs.Count);
        Assert.All(pegs, peg => Assert.Equal(Grid.BrickHeight, peg.Y, 4));
        Assert.Contains(pegs, peg => MathF.Abs(Vector3.Distance(peg, pegs[0]) - Grid.PegSpacing) < 1e-4f);
    }

    [Fact]
    public void Knob_and_hole_of_jigsaw_pieces_have_the_same_volume()
    {
        float VolumeWith(int right, int left) => Toy.JigsawPiece(colour: null, left, right, bottom: 0, top: 0).Model!.MeasureVolume();
        float volume = VolumeWith(0, 0);
        Assert.Equal(2 * volume, VolumeWith(1, 0) + VolumeWith(0, -1), .01f * volume);
    }

    [Fact]
    public void All_letters_and_digits_have_a_model()
    {
        foreach (char character in "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789")
        {
            var bounds = Toy.Sign(character).Model![DetailLevel.Near].Bounds;
            Assert.InRange(bounds.Min.Y, -.12f, .05f);
            Assert.InRange(bounds.Max.Y, 1, 1.2f);
        }
    }

    [Fact]
    public void Every_pizza_topping_has_a_model_of_its_own()
    {
        Topping[] toppings = Enum.GetValues<Topping>();
        Assert.Equal(toppings.Length, toppings.Select(static topping => Toy.PizzaTopping(topping).Model).Distinct().Count());
    }
}
