namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for the toucan, which hovers over a loose brick until the player drives it off.</summary>
public sealed class ToucanTests : SandcastleFixture
{
    static CameoBird Toucan => Scenes.FindAll<CameoBird>()[0];

    [Theory, InlineData(-8), InlineData(8)]
    public void A_toucan_that_hovers_over_a_brick_outside_the_picture_can_be_driven_off(float x)
    {
        LureToucanTo(AddLure(new(x, 0, .6f)));
        play.Wait(4);

        TapToucanThreeTimes();

        Assert.NotEqual(CameoBird.BirdState.Annoying, Toucan.State);
    }

    [Fact]
    public void A_toucan_that_hovers_in_front_of_a_high_castle_can_be_driven_off()
    {
        BuildTower(storeys: 2);
        LureToucanTo(WaitForBrickBelowTower());
        play.Wait(4);

        TapToucanThreeTimes();

        Assert.NotEqual(CameoBird.BirdState.Annoying, Toucan.State);
    }

    [Fact]
    public void The_toucan_returns_to_its_perch_when_the_brick_below_it_is_taken()
    {
        var brick = DropBoysBrickOverCastle();
        WaitUntilToucanHovers();
        play.Wait(1);

        var finger = play.Touch(brick.Require<ModelRenderer>().Bounds.Centre);
        finger.MoveTo(Screen.Size / 2).WaitUntil(static () => Toucan.State == CameoBird.BirdState.Perched, timeout: 15);
    }

    [Fact]
    public void A_toucan_whose_perch_is_taken_does_not_cover_the_kid_that_sits_there()
    {
        var lure = AddLure(new(6, 1.8f, -1));
        LureToucanTo(lure);
        var kid = SeatKidOnPerch();
        play.Wait(3);

        lure.Object.Destroy();
        play.Wait(3).Touch(kid.Transform.Position.Add(y: .7f));

        Assert.Equal(kid.Object, Pointers.Fingers.Single().Pressed);
    }

    /// <summary>Adds an invisible object that attracts the toucan like a loose brick.</summary>
    static Transform AddLure(Vector3 position) => Toucan.Object.Scene.Add("Lure", position).Transform;

    void LureToucanTo(Transform target)
    {
        Toucan.ObjectOfInterest = target;
        WaitUntilToucanHovers();
    }

    void WaitUntilToucanHovers() => play.WaitUntil(static () => Toucan.State == CameoBird.BirdState.Annoying, timeout: 120);

    void TapToucanThreeTimes()
    {
        for (int tap = 0; tap < 3; tap++) play.Tap(Toucan.Transform.Position.Add(y: .4f)).Wait(.2f);
    }

    void BuildTower(int storeys)
    {
        for (int storey = 0; storey < storeys; storey++)
        {
            var brick = WaitForBrick();
            PutHoleOnPeg(brick.holes[^1], LastFreePeg);
            PressBriefly(brick);
            Bucket.TryShootBrick();
        }
    }

    /// <summary>Waits for a loose brick, and moves it onto the sand in front of the highest brick.</summary>
    Transform WaitForBrickBelowTower()
    {
        var looseBrick = WaitForBrick().Transform;
        var highestBrick = Scenes.FindAll<Brick>().MaxBy(static brick => brick.Transform.Position.Y)!;
        looseBrick.Position = looseBrick.Position with { X = highestBrick.Transform.Position.X, Y = 0 };
        return looseBrick;
    }

    static SandcastleKid SeatKidOnPerch()
    {
        var perch = Toucan.treePegScriptRef;
        var kid = Scenes.FindAll<SandcastleKid>().Find(static kid => kid.Seat is null)!;
        kid.Transform.Position = perch.Transform.Position;
        perch.Attach(kid);
        return kid;
    }
}
