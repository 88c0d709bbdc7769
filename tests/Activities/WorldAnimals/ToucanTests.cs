namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for the toucan, which hovers over a loose brick until the player drives it off.</summary>
public sealed class ToucanTests : SandcastleFixture
{
    static CameoBird Toucan => Scenes.FindAll<CameoBird>()[0];

    [Theory, InlineData(-8), InlineData(8)]
    public void A_toucan_that_hovers_over_a_brick_outside_the_picture_can_be_driven_off(float x)
    {
        var lure = Toucan.Object.Scene.Add("Lost brick", new Vector3(x, 0, .6f)).Transform;
        Toucan.ObjectOfInterest = lure;
        play.WaitUntil(IsToucanHovering, timeout: 120).Wait(4);

        TapToucanThreeTimes();

        Assert.NotEqual(CameoBird.BirdState.Annoying, Toucan.State);
    }

    [Fact]
    public void A_toucan_that_hovers_in_front_of_a_high_castle_can_be_driven_off()
    {
        for (int built = 0; built < 2; built++)
        {
            var brick = WaitForBrick();
            PutHoleOnPeg(brick.holes[^1], Castle.AllPegs.FindLast(static peg => !peg.IsOccupied)!);
            PressBriefly(brick);
            Bucket.TryShootBrick();
        }
        var last = WaitForBrick();
        var tower = Scenes.FindAll<Brick>().MaxBy(static brick => brick.Transform.Position.Y)!;
        last.Transform.Position = last.Transform.Position with { X = tower.Transform.Position.X, Y = 0 };
        Toucan.ObjectOfInterest = last.Transform;
        play.WaitUntil(IsToucanHovering, timeout: 120).Wait(4);

        TapToucanThreeTimes();

        Assert.NotEqual(CameoBird.BirdState.Annoying, Toucan.State);
    }

    [Fact]
    public void The_toucan_returns_to_its_perch_when_the_brick_below_it_is_taken()
    {
        var brick = WaitForBoysBrick();
        var finger = play.Touch(brick.Transform.Position.Add(x: .15f, y: .6f));
        finger.MoveTo(Screen.Size / 2).Lift();
        play.WaitUntil(IsToucanHovering, timeout: 120).Wait(1);

        finger = play.Touch(brick.Require<ModelRenderer>().Bounds.Centre);
        finger.MoveTo(Screen.Size / 2).WaitUntil(() => Toucan.State == CameoBird.BirdState.Perched, timeout: 15);
    }

    [Fact]
    public void A_toucan_whose_perch_is_taken_does_not_cover_the_kid_that_sits_there()
    {
        var kid = Scenes.FindAll<SandcastleKid>().Find(static kid => kid.Seat is null)!;
        var lure = Toucan.Object.Scene.Add("Brick in the air", new Vector3(6, 1.8f, -1));
        Toucan.ObjectOfInterest = lure.Transform;
        play.WaitUntil(IsToucanHovering, timeout: 120);
        kid.Transform.Position = Toucan.treePegScriptRef.Transform.Position;
        Toucan.treePegScriptRef.Attach(kid);
        play.Wait(3);
        lure.Destroy();

        play.Wait(3).Touch(kid.Transform.Position.Add(y: .7f));

        Assert.Equal(kid.Object, Pointers.Fingers.Single().Pressed);
    }

    static bool IsToucanHovering() => Toucan.State == CameoBird.BirdState.Annoying;

    void TapToucanThreeTimes()
    {
        for (int tap = 0; tap < 3; tap++) play.Tap(Toucan.Transform.Position.Add(y: .4f)).Wait(.2f);
    }
}
