using Toybox.Toys.Motion;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

public sealed class TouchTests
{
    /// <summary>
    /// Test scene of a street with partly hidden characters: Leo is beside the head of a cow, a ladybird is in front of the cow, and Zuri
    /// is behind a car that a dog drives.
    /// </summary>
    sealed class Street : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 3.5f, -22), name: "Camera").IsMain = true;
            Add(Toy.Animal("cow"), new(-4, 0, 0), yaw: 225).AddTapResponse();
            Add(Toy.Person(Characters.Leo), new(-5.7f, 0, 1), yaw: 180, scale: .8f).AddTapResponse();
            var ladybird = Add(Toy.Animal("ladybird"), new(-3.3f, 1.2f, -2), yaw: 180, scale: .3f);
            ladybird.AddTapResponse();
            ladybird.AddTouchArea(2f);
            var car = Add(Toy.Car(), new(3, 0, 0), yaw: 90);
            car.AddTapResponse();
            Add(Toy.Animal("dog"), new(0, 1.3f, .5f), yaw: 90, scale: .8f, parent: car.Transform).AddTapResponse();
            Add(Toy.Person(Characters.Zuri), new(6.2f, 0, 6), yaw: 180, scale: 1.1f).AddTapResponse();
        }
    }

    /// <summary>
    /// Test scene of animals whose colliders do not fit: a koala in front of a wardrobe has one that only covers its belly, and a kitten in
    /// front of a llama has one that covers the llama.
    /// </summary>
    sealed class Bedroom : Scene
    {
        protected override void Build()
        {
            Add<Camera>(new(0, 3.5f, -12), name: "Camera").IsMain = true;
            Add(Toy.Wardrobe(), new(0, 0, 2)).AddTapResponse();
            var belly = CollisionShape.Sphere(.4f, new(0, .6f, 0));
            Add(Toy.Animal("koala") with { CollisionShapes = [belly] }, default, yaw: 180).AddTapResponse();
            Add(Toy.Animal("llama"), new(4, 0, 1), yaw: 180).AddTapResponse();
            var tallBox = CollisionShape.Box(new(2, 4, 2), new(0, 2, 0));
            Add(Toy.Animal("kitten") with { CollisionShapes = [tallBox] }, new(4, 0, -2), yaw: 180).AddTapResponse();
        }
    }

    [Theory]
    [InlineData("Leo", 0, "Leo")]
    [InlineData("Zuri", 0, "Zuri")]
    [InlineData("dog", 0, "Car")]
    [InlineData("ladybird", 16, "ladybird")]
    public void Touch_reaches_the_visible_figure_but_a_driver_belongs_to_the_car(string name, float offsetX, string expected)
    {
        var play = PlaySession.Open<Street>();
        play.Touch(GetFacePosition(play.Find(name)) + new Vector2(offsetX, 0));
        Assert.Equal(expected, Pointers.Fingers.Single().Pressed?.Name);
    }

    [Theory]
    [InlineData("koala")]
    [InlineData("llama")]
    [InlineData("kitten")]
    public void Touch_reaches_the_visible_animal_even_if_the_colliders_do_not_fit(string name)
    {
        var play = PlaySession.Open<Bedroom>();
        play.Touch(GetFacePosition(play.Find(name)));
        Assert.Equal(name, Pointers.Fingers.Single().Pressed?.Name);
    }

    /// <summary>Returns the screen position of a character's face, in pixels.</summary>
    static Vector2 GetFacePosition(SceneObject character) =>
        Camera.Main!.ToScreen(character.Require(Joint.Head).PointToWorld(new(0, .3f, 0))).AsVector2();
}
