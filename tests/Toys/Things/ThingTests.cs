using Toybox.Toys.Food;
using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests.Things;

/// <summary>Tests of props that can be opened, used, built, eaten or put together.</summary>
public class ThingTests
{
    public static TheoryData<string, Toy, Joint> OpenableToys => new()
    {
        { "lid", Toy.ToyChest(), Joint.Lid }, { "oven", Toy.Cooker(), Joint.Lid }, { "door", Toy.Fridge(), Joint.DoorRight },
        { "pair of doors", Toy.Wardrobe(), Joint.DoorLeft }, { "drawer", Toy.ChestOfDrawers(), Joint.Lid },
        { "tap", Toy.Sink(), Joint.HandRight }, { "pot", Toy.Pot(), Joint.Lid }, { "mixer's head", Toy.Mixer(), Joint.Lid },
        { "present", Toy.Present(), Joint.Lid }, { "clown", Toy.JackInTheBox(), Joint.Head }, { "padlock", Toy.Padlock(), Joint.Lid },
    };

    [Theory]
    [MemberData(nameof(OpenableToys))]
    public void Toy_opens_stays_open_and_closes(string part, Toy toy, Joint joint)
    {
        World.Start();
        var sceneObject = new SceneObject(part);
        toy.Build(sceneObject);
        World.Simulate(.1f);
        var moving = sceneObject.Get<RiggedModelRenderer>()![joint]!;
        var position = moving.LocalPosition;
        var rotation = moving.LocalRotation;
        Assert.True(IsShut());
        sceneObject.TriggerAnimation("Open");
        World.Simulate(4);
        Assert.False(IsShut());
        sceneObject.TriggerAnimation("Close");
        World.Simulate(2);
        Assert.True(IsShut());

        bool IsShut() => Vector3.Distance(moving.LocalPosition, position) < .02f && Angle.Between(moving.LocalRotation, rotation) < 1.5f;
    }

    [Fact]
    public void Water_is_visible_only_while_the_tap_is_open()
    {
        World.Start();
        var basin = new SceneObject(name: "Basin");
        Toy.WashBasin().Build(basin);
        var water = basin.Require(Joint.Scoop);
        World.Simulate(.1f);
        float closedScale = water.LocalScale.Y;

        basin.TriggerAnimation("Open");
        World.Simulate(2);
        // While the tap is closed, the water is drawn at a thousandth of its size.
        Assert.InRange(water.LocalScale.Y / closedScale, 900, 1100);

        basin.TriggerAnimation("Close");
        World.Simulate(2);
        Assert.Equal(closedScale, water.LocalScale.Y, 1e-3f);
    }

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

    [Theory]
    [InlineData(nameof(Toy.Apple))]
    [InlineData(nameof(Toy.Burger))]
    [InlineData(nameof(Toy.Doughnut))]
    [InlineData(nameof(Toy.IceLolly))]
    [InlineData(nameof(Toy.CakeSlice))]
    [InlineData(nameof(Toy.PizzaSlice))]
    [InlineData(nameof(Toy.Sandwich))]
    [InlineData(nameof(Toy.Carrot))]
    public void Food_becomes_smaller_with_every_bite(string factory)
    {
        var method = typeof(Toy).GetMethod(factory)!;
        float[] volumes = [.. Enumerable.Range(0, 4).Select(bites => VolumeOf(CreateFood(bites).Model!))];
        Assert.Equal(volumes.OrderDescending(), volumes);
        Assert.Equal(4, volumes.Distinct().Count());
        Assert.True(volumes[3] > 0, string.Join(" ", volumes));

        Toy CreateFood(int bites) => (Toy)method.Invoke(null,
            [.. method.GetParameters().Select(parameter => parameter.Name == "bites" ? bites : parameter.DefaultValue)])!;
    }

    [Fact]
    public void Eaten_food_shows_the_model_for_its_number_of_bites()
    {
        World.Start();
        var apple = Toy.Apple().Instantiate();
        var food = apple.Add<Mobbi.Props.Food>();
        apple.Add<BiteStages>(static stages => stages.getToy = static bites => Toy.Apple(bites: bites));
        for (int bites = 0; bites < 3; bites++)
        {
            food.NumBitesTaken = bites;
            World.Step();
            Assert.Same(Toy.Apple(bites: bites).Model, apple.GetInChildren<ModelRenderer>()!.Model);
        }
    }

    [Fact]
    public void Knob_and_hole_of_jigsaw_pieces_have_the_same_volume()
    {
        float VolumeWith(int right, int left) => VolumeOf(Toy.JigsawPiece(colour: null, left, right, bottom: 0, top: 0).Model!);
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

    // Returns the volume within the closed surface of a model, as a sum of signed tetrahedra.
    static float VolumeOf(Model model)
    {
        var mesh = model[DetailLevel.Near];
        float sum = 0;
        for (int i = 0; i + 2 < mesh.Indices.Length; i += 3)
        {
            Vector3 Corner(int corner) => mesh.Vertices[mesh.Indices[i + corner]].Position;
            sum += Vector3.Dot(Corner(0), Vector3.Cross(Corner(1), Corner(2))) / 6;
        }
        return MathF.Abs(sum);
    }
}
