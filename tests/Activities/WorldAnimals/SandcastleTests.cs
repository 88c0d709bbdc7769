using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

public sealed class SandcastleTests
{
    // Index of the animator layer in which the boy points at the cloud.
    const int PointingLayer = 1;

    readonly PlaySession play = Open("Sandcastle");

    static BucketBrickSpawner Bucket => Scenes.FindAll<BucketBrickSpawner>()[0];

    static ImmovableBrick Castle => Scenes.FindAll<ImmovableBrick>()[0];

    static CameoBird Toucan => Scenes.FindAll<CameoBird>()[0];

    [Fact]
    public void A_built_in_brick_is_offered_once_more()
    {
        var first = BuildInFirstBrick();

        var second = ShootBrick(waitSeconds: 2);

        Assert.Equal(first.Name, second.Name);
    }

    [Fact]
    public void A_loose_brick_is_replaced_by_another()
    {
        var first = BuildInFirstBrick();
        var second = ShootBrick(waitSeconds: 2);

        var third = ShootBrick(waitSeconds: 4);

        Assert.NotEqual(first.Name, third.Name);
        Assert.True(first.IsAlive);
        Assert.False(second.IsAlive);
    }

    [Fact]
    public void Kids_can_stand_only_on_bricks_inside_the_picture()
    {
        var kid = Bucket.sandCastleKid;
        for (int storey = 0; storey < 5; storey++)
        {
            var brick = BrickSystemManager.Instance.SpawnBrickPrefab(Bucket.brickPrefabs[0]);
            var top = Castle.AllPegs.MaxBy(static peg => peg.Transform.Position.Y)!;
            PutHoleOnPeg(brick.holes[0], top);
            brick.ConnectTo(Castle);
            kid.AddSnapPegs(brick.SnapPegs);
        }
        play.Wait(.1f);

        Assert.All(kid.snapPegs.Where(static peg => peg.IsAvailable),
            static peg => Assert.InRange(PixelOf(peg.Transform.Position.Add(y: .5f)).Y, 0, Screen.Height));
    }

    [Fact]
    public void A_brick_does_not_fit_where_a_kid_stands_on_the_castle()
    {
        var brick = BrickSystemManager.Instance.SpawnBrickPrefab(Bucket.brickPrefabs[0]);
        var pegPosition = Castle.AllPegs.Find(static peg => !peg.IsOccupied)!.Transform.Position;
        var brickPositions = Array.ConvertAll(brick.holes, hole => pegPosition - (hole.Transform.Position - brick.Transform.Position));
        Assert.Equal(2, brickPositions.Length);
        Assert.True(brick.HasSpaceAt(brickPositions[0]));
        Assert.False(brick.HasSpaceAt(brickPositions[1]));

        // A brick that has fallen over gives the same result, because it is set upright when touched.
        brick.Transform.EulerAngles = new(0, 0, 180);
        Assert.True(brick.HasSpaceAt(brickPositions[0]));
        Assert.False(brick.HasSpaceAt(brickPositions[1]));
    }

    [Fact]
    public void The_boys_brick_returns_from_outside_the_picture_even_if_another_brick_is_in_its_way()
    {
        var brick = Scenes.FindAll<BoysBrick>()[0];
        var flag = BrickSystemManager.Instance.SpawnBrickPrefab(Bucket.brickPrefabs[^1]);
        flag.SetUpRigidbody(isKinematic: false);
        flag.Transform.Position = new(-5.2f, 0, -1);
        play.Wait(3);
        brick.Transform.Position = new(-6.4f, 0, -1.5f);
        brick.Require<InvitationPlayBlock>().Appear();
        brick.OnPointerUp(null);

        play.WaitUntil(() => PixelOf(brick.Transform.Position).X > 0, timeout: 5);
    }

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
    public void The_boys_brick_that_is_dropped_over_the_castle_falls_in_front_of_it()
    {
        var brick = WaitForBoysBrick();
        play.Touch(brick.Transform.Position.Add(x: .15f, y: .6f)).MoveTo(Screen.Size / 2).Lift().Wait(2);

        play.Touch(brick.Require<ModelRenderer>().Bounds.Centre);

        Assert.False(brick.Rigidbody!.IsDynamic);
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
    public void A_brick_that_another_finger_takes_as_it_is_released_is_not_built_in()
    {
        play.WaitUntil(static () => LooseBricks().Count > 0).Wait(2);
        var brick = LooseBricks()[0];
        PutHoleOnPeg(brick.holes[^1], Castle.AllPegs.FindLast(static peg => !peg.IsOccupied)!);
        var position = PixelOf(brick.Transform.Position.Add(y: .5f));
        var finger = play.Touch(position);
        play.Wait(.1f);

        Pointers.Release(finger.PointerId);
        play.Touch(position);

        play.Wait(.1f);
        Assert.False(brick.IsAttached);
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

        play.Wait(3).Tap(kid.Transform.Position.Add(y: .7f)).Wait(.5f);

        Assert.True(kid.IsWaving() || kid.IsHappy);
    }

    [Fact]
    public void A_van_that_is_flicked_out_of_the_picture_is_deactivated()
    {
        var van = play.Find<SurferVan>("Surfer van");
        van.DoVanLoop();
        play.Wait(5);
        var finger = play.Touch(van.Transform.Position.Add(y: 1.7f));

        finger.MoveTo(new Vector3(4, 1.7f, 3.2f)).Wait(.1f).MoveTo(new Vector3(-1, 1.7f, 3.2f), seconds: .25f).Lift();

        play.WaitUntil(() => !van.Object.IsActive);
    }

    [Fact]
    public void A_van_that_stops_less_than_a_millimetre_before_its_destination_has_arrived()
    {
        var van = play.Find<SurferVan>("Surfer van");
        van.Object.IsActive = true;
        // From this position, the van is half a millimetre before its destination in the last frame but one.
        van.Transform.Position = van.Transform.Position with { X = -7.8300633f };

        van.Depart();

        play.WaitUntil(() => !van.Object.IsActive);
    }

    [Fact]
    public void A_brick_that_sinks_into_the_sand_cannot_be_touched()
    {
        play.WaitUntil(static () => LooseBricks().Count == 1).Wait(.15f);
        var first = LooseBricks()[0];
        Bucket.TryShootBrick();
        play.WaitUntil(static () => LooseBricks().Count == 2).Wait(.05f);

        play.Touch(first.Transform.Position.Add(y: .5f));

        play.Wait(.05f);
        Assert.Null(first.TouchEventData);
    }

    [Fact]
    public void A_flying_brick_can_be_touched_slightly_beside_its_outline()
    {
        static Brick? FlyingBrick() =>
            Scenes.FindAll<Brick>().Find(static brick => !brick.IsAttached && brick.Transform.Scale.X >= 1);
        play.WaitUntil(static () => FlyingBrick() is not null).Wait(.3f);
        var brick = FlyingBrick()!;

        play.Touch(brick.Transform.Position.Add(y: 1.7f));

        play.Wait(.05f);
        Assert.NotNull(brick.TouchEventData);
    }

    [Fact]
    public void The_hand_of_the_pointing_boy_does_not_cover_his_head()
    {
        const float MinDistance = 50;
        var boy = Scenes.FindAll<SandcastleInvitationPlay>()[0];
        play.WaitUntil(() => GetPointingWeight(boy) == 1);
        play.Wait(.5f);
        Vector2 hand = PixelOf(boy.Require(Joint.HandRight).Position);
        Vector2 head = PixelOf(boy.Require(Joint.Head).Position);
        Assert.True(Vector2.Distance(hand, head) > MinDistance);
    }

    [Fact]
    public void A_tap_on_the_boy_ends_his_pointing_until_the_next_demonstration()
    {
        var boy = Scenes.FindAll<SandcastleInvitationPlay>()[0];
        play.WaitUntil(() => GetPointingWeight(boy) == 1).Wait(.5f);

        play.Tap(boy.Transform.Position.Add(y: .6f));

        Assert.True(boy.InvitationInterupt);
        Assert.Equal(0, GetPointingWeight(boy));
        for (int i = 0; i < 50; i++)
        {
            play.Wait(.1f);
            Assert.Equal(0, GetPointingWeight(boy));
        }
        boy.InvataionToPlay();
        play.WaitUntil(() => GetPointingWeight(boy) == 1, timeout: 5);
    }

    static List<Brick> LooseBricks() => [.. Scenes.FindAll<Brick>().Where(static brick => !brick.IsAttached)];

    static float GetPointingWeight(SandcastleInvitationPlay boy) => boy.boysAnimator.GetLayerWeight(PointingLayer);

    Brick BuildInFirstBrick()
    {
        var brick = WaitForBrick();
        PutHoleOnPeg(brick.holes[0], Castle.AllPegs.Find(static peg => !peg.IsOccupied)!);
        PressBriefly(brick);
        play.Wait(.1f);
        Assert.True(brick.IsAttached);
        return brick;
    }

    // Shoots a brick out of the bucket, and returns it after it has become the only loose brick.
    Brick ShootBrick(float waitSeconds)
    {
        Bucket.TryShootBrick();
        play.Wait(waitSeconds);
        return Assert.Single(LooseBricks());
    }

    static bool IsToucanHovering() => Toucan.State == CameoBird.BirdState.Annoying;

    /// <summary>Waits until exactly one loose brick lies on the sand, and returns it.</summary>
    Brick WaitForBrick()
    {
        play.WaitUntil(static () => LooseBricks().Count == 1).Wait(1);
        return LooseBricks()[0];
    }

    /// <summary>Waits until the boy has finished his demonstration, and returns the brick that he has placed on his building.</summary>
    KiroBrick WaitForBoysBrick()
    {
        var brick = Scenes.FindAll<InvitationPlayBlock>()[0].lockedBrick;
        play.WaitUntil(() => brick.Require<ModelRenderer>().IsEnabled).Wait(3);
        return brick;
    }

    /// <summary>Moves a brick so that one of its holes is on a peg. The brick is not connected yet.</summary>
    static void PutHoleOnPeg(Hole hole, Peg peg)
    {
        var brick = hole.RequireInParents<Brick>().Transform;
        brick.Position = peg.Transform.Position - (hole.Transform.Position - brick.Position);
    }

    /// <summary>Touches a brick for a moment, which connects it to the pegs below it.</summary>
    void PressBriefly(Brick brick) => play.Touch(brick.Transform.Position.Add(y: .5f)).Wait(.1f).Lift();

    void TapToucanThreeTimes()
    {
        for (int tap = 0; tap < 3; tap++) play.Tap(Toucan.Transform.Position.Add(y: .4f)).Wait(.2f);
    }
}
