using Toybox.Toys.Motion;

namespace Toybox.Toys.Tests.Things;

public sealed class OpenableToyTests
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
}
