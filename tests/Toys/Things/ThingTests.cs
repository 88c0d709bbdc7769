using Toybox.Toys.Food;
using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests.Things;

/// <summary>Tests of interactive objects, such as doors, machines, bricks, food and puzzles.</summary>
public class ThingTests
{
    public static TheoryData<string, Toy, Joint> Openers => new()
    {
        { "lid", Toy.ToyChest(), Joint.Lid }, { "oven", Toy.Cooker(), Joint.Lid }, { "door", Toy.Fridge(), Joint.DoorRight },
        { "pair of doors", Toy.Wardrobe(), Joint.DoorLeft }, { "drawer", Toy.ChestOfDrawers(), Joint.Lid },
        { "tap", Toy.Sink(), Joint.HandRight }, { "pot", Toy.Pot(), Joint.Lid }, { "mixer's head", Toy.Mixer(), Joint.Lid },
        { "present", Toy.Present(), Joint.Lid }, { "clown", Toy.JackInTheBox(), Joint.Head }, { "padlock", Toy.Padlock(), Joint.Lid },
    };

    [Theory, MemberData(nameof(Openers))]
    public void It_opens_when_asked_stays_open_and_closes_again(string part, Toy toy, Joint joint)
    {
        World.Start();
        var sceneObject = new SceneObject(part);
        toy.Build(sceneObject);
        World.Simulate(.1f);
        var moving = sceneObject.Get<RiggedModelRenderer>()![joint]!;
        var position = moving.LocalPosition;
        var rotation = moving.LocalRotation;
        bool IsShut() => Vector3.Distance(moving.LocalPosition, position) < .02f && Angle.Between(moving.LocalRotation, rotation) < 1.5f;

        sceneObject.TriggerAnimation("Open");
        World.Simulate(4);
        Assert.False(IsShut());
        sceneObject.TriggerAnimation("Close");
        World.Simulate(2);
        Assert.True(IsShut());
    }

    [Fact]
    public void Water_is_seen_only_while_the_tap_is_open()
    {
        World.Start();
        var basin = new SceneObject("Basin");
        Toy.WashBasin().Build(basin);
        var water = basin.Require(Joint.Scoop);
        World.Simulate(.1f);
        float dry = water.LocalScale.Y;
        basin.TriggerAnimation("Open");
        World.Simulate(2);
        Assert.InRange(water.LocalScale.Y / dry, 900, 1100);
    }

    [Fact]
    public void Bricks_share_a_shape_and_the_next_one_stands_on_their_pegs()
    {
        Toy red = Toy.Brick(Palette.Poppy, 4, 2);
        Toy blue = Toy.Brick(Palette.Ocean, 4, 2);
        Assert.Same(red.Model, blue.Model);
        Assert.NotEqual(red.Colour, blue.Colour);
        var pegs = red.Sockets.Where(spot => spot.Kind == SocketKind.Peg).Select(spot => spot.Position).ToList();
        Assert.Equal(8, pegs.Count);
        Assert.All(pegs, peg => Assert.Equal(Grid.BrickHeight, peg.Y, 4));
        Assert.Contains(pegs, peg => Vector3.Distance(peg, pegs[0]) is var far && MathF.Abs(far - Grid.PegSpacing) < 1e-4f);
    }

    [Theory, InlineData(nameof(Toy.Apple)), InlineData(nameof(Toy.Burger)), InlineData(nameof(Toy.Doughnut)),
        InlineData(nameof(Toy.IceLolly)),
        InlineData(nameof(Toy.CakeSlice)), InlineData(nameof(Toy.PizzaSlice)), InlineData(nameof(Toy.Sandwich)),
            InlineData(nameof(Toy.Carrot))]
    public void Every_bite_leaves_less(string call)
    {
        var food = typeof(Toy).GetMethod(call)!;
        float[] left = [.. Enumerable.Range(0, 4).Select(bites => Volume(((Toy)food.Invoke(null, [.. food.GetParameters()
            .Select(given => given.Name == "bites" ? bites : given.DefaultValue)])!).Model!))];
        Assert.True(left[0] > left[1] && left[1] > left[2] && left[2] > left[3] && left[3] > 0, string.Join(" ", left));
    }

    [Fact]
    public void A_meal_shows_how_much_of_it_is_left()
    {
        World.Start();
        var apple = Toy.Apple().Instantiate();
        var meal = apple.Add<Mobbi.Props.Food>();
        apple.Add<BiteStages>(static it => it.getToy = static bites => Toy.Apple(bites: bites));
        for (int bites = 0; bites < 3; bites++)
        {
            meal.NumBitesTaken = bites;
            World.Step();
            Assert.Same(Toy.Apple(bites: bites).Model, apple.GetInChildren<ModelRenderer>()!.Model);
        }
    }

    [Fact]
    public void The_knob_of_a_jigsaw_piece_fills_the_hole_of_its_neighbour()
    {
        float Piece(int right, int left) => Volume(Toy.JigsawPiece(null, left, right, 0, 0).Model!);
        Assert.Equal(2 * Piece(0, 0), Piece(1, 0) + Piece(0, -1), .01f * Piece(0, 0));
    }

    [Fact]
    public void All_letters_and_numbers_are_known()
    {
        foreach (char sign in "ABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789")
        {
            var bounds = Toy.Sign(sign).Model![DetailLevel.Near].Bounds;
            Assert.InRange(bounds.Min.Y, -.12f, .05f);
            Assert.InRange(bounds.Max.Y, 1, 1.2f);
        }
    }

    [Fact]
    public void Every_topping_is_a_piece_of_its_own() =>
        Assert.Equal(Enum.GetValues<Topping>().Length, Enum.GetValues<Topping>().Select(topping =>
            Toy.PizzaTopping(topping).Model).Distinct().Count());

    // Returns the volume that the surface of a model encloses, in cubic units. The model may consist of several parts.
    static float Volume(Model model)
    {
        var mesh = model[DetailLevel.Near];
        float sum = 0;
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
        {
            Vector3 At(int corner) => mesh.Vertices[mesh.Indices[i + corner]].Position;
            sum += Vector3.Dot(At(0), Vector3.Cross(At(1), At(2))) / 6;
        }
        return MathF.Abs(sum);
    }
}
