namespace Mobbi.SummerAdventure.Tests;

public sealed class RiverTests
{
    readonly PlaySession play;

    public RiverTests()
    {
        SummerAdventureSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SummerAdventure/River")).Wait(3)
            .WaitUntil(static () => River.FloatingBricks.Count == 3);
    }

    static RHSceneController Game => RHSceneController.Instance;

    static RHRiver River => Game.river;

    [Fact]
    public void Tapping_the_face_of_an_animal_selects_it_and_not_its_neighbour()
    {
        foreach (var animal in Scenes.FindAll<RHAnimal>())
        {
            var finger = play.Touch(animal.HeadTransform.Position);
            Assert.Equal(animal.Object, Pointers.Fingers.Single().Pressed);
            finger.Lift();
        }
    }

    [Fact]
    public void Tapping_a_floating_brick_only_makes_it_splash()
    {
        var brick = River.FloatingBricks[0];

        PointerEvent pointer = new();
        brick.OnPointerDown(pointer);
        play.Wait(.1f);
        brick.OnPointerUp(pointer);

        float initialX = brick.Transform.Position.X;
        play.Wait(1);
        Assert.True(brick.IsFloating);
        Assert.True(brick.Transform.Position.X > initialX + .5f);
        Assert.Empty(Game.building.LooseBricks);
        Assert.Single(Game.building.AnchoredKiroBricks);
    }

    [Fact]
    public void Bricks_thrown_back_into_the_river_do_not_float_through_others()
    {
        play.WaitUntil(static () => River.FloatingBricks.Count == 4);
        var target = River.FloatingBricks[0];
        var first = River.FloatingBricks[1];
        var second = River.FloatingBricks[2];

        ThrowAtTarget(first);
        ThrowAtTarget(second);

        Assert.True(AreApart(first, target));
        Assert.True(AreApart(second, target));
        Assert.True(AreApart(first, second));

        // Takes a brick out of the water, and drops it onto the other floating brick.
        void ThrowAtTarget(RHKiroBrick brick)
        {
            var finger = play.Touch(brick.Transform.Position.Add(y: .4f)).MoveTo(Screen.Size / 2, seconds: .2f)
                .MoveTo(target.Transform.Position.Add(y: .4f), seconds: .2f).Wait(.2f);
            finger.Lift().Wait(.2f);
            Assert.True(brick.IsFloating);
        }

        static bool AreApart(RHKiroBrick first, RHKiroBrick second)
        {
            var offset = Vector3.Abs(first.Transform.Position - second.Transform.Position);
            return offset.Z >= 2 * Grid.PegSpacing || offset.X >= (first.Width + second.Width) / 2 - .01f;
        }
    }

    [Fact]
    public void Only_an_animal_on_five_bricks_is_celebrated_and_only_once()
    {
        var animal = Game.CurrentHabitat!.animals[0];
        var attachPoint = Game.building.TottleAttachPoints[0];
        var confetti = Game.confettiCelebration.confettiCenter.Object;
        // The base plate counts as the first brick.
        for (int brickCount = 1; brickCount <= 7; brickCount++)
        {
            confetti.IsActive = false;

            animal.Detach();
            attachPoint.Attach(animal);

            Assert.Equal(brickCount == 6, confetti.IsActive);
            Game.building.AnchoredKiroBricks.Add(River.FloatingBricks[0]);
        }
    }

    [Fact]
    public void An_animal_on_the_roof_of_a_finished_home_is_in_the_picture()
    {
        foreach (var habitat in Habitat.All)
        {
            var roof = habitat.Home.MaxBy(static brick => brick.Layer);
            // The home stands on the base plate, which is one layer high.
            float roofTop = (1 + roof.Layer) * Grid.LayerHeight + roof.Shape.Height;

            var head = Camera.Main!.ToScreen(new(0, roofTop + RiverScene.FigureHeight, 0));

            Assert.InRange(head.Y, 0, Screen.Height);
        }
    }
}
