namespace Mobbi.NumberTrain;

/// <summary>
/// Party station. Each rider on the ground gets a balloon, and the player can hand out cakes, presents and more balloons.
/// </summary>
public sealed class CelebrationStation : TrainStation
{
    /// <summary>Time that a rider takes to eat a cake, in seconds.</summary>
    const float EatSeconds = 4;

    /// <summary>Z coordinate of the riders' drag plane at this station.</summary>
    const float RiderDepth = -2.55f;

    /// <summary>Z coordinate of the drag plane for a rider who sits in a cargo box.</summary>
    const float CabinRiderDepth = -3.4f;

    /// <summary>Z coordinate of the cat's drag plane at this station.</summary>
    const float CatDepth = -4.2f;

    static readonly WorldSingleton<CelebrationStation> instances = new();

    // Local rotations of the kiosk's shutter when closed and when open.
    static readonly Quaternion fullyClosedRotation = Angle.Euler(-180, 0, 0);
    static readonly Quaternion fullyOpenRotation = Angle.Euler(-180, -113, 0);

    /// <summary>Seat on the chair in the middle of the station.</summary>
    public BaseSnapPeg chairSnapPeg = null!;

    /// <summary>Inactive prefab of a balloon.</summary>
    public SceneObject balloonPrefab = null!;

    /// <summary>Inactive prefab of a cake.</summary>
    public SceneObject cakePrefab = null!;

    /// <summary>Initial positions of the cakes, in world space.</summary>
    public Vector3[] cakePositions = [];

    /// <summary>Initial positions of the balloons, relative to the station. Spread out horizontally on wide screens.</summary>
    public Vector3[] balloonPositions = [];

    /// <summary>Hinge of the kiosk's shutter.</summary>
    public Transform flapTransform = null!;

    /// <summary>Sound of the kiosk's shutter opening.</summary>
    public SoundClip openClip = null!;

    /// <summary>Sound of the kiosk's shutter closing.</summary>
    public SoundClip closeClip = null!;

    Flap flap = null!;

    /// <summary>Zero-based number of the next cake, counted since the start of the party.</summary>
    int nextCakeNumber;

    public static CelebrationStation Instance => instances.Current!;

    public override void ResetTrain()
    {
        base.ResetTrain();
        Train.carriages[0].SetColours(0);
        Train.carriages[0].ShowFixed123Bricks();
        foreach (var kid in Train.trainKids) PrepareKid(kid, travelsAlong: Train.IsOnEngine(kid.SnapPeg));
        if (Train.trainCat.AliveOrNull() is { } cat) PrepareCat(cat);
        foreach (var kid in Train.trainKids) kid.OverrideZDragPos(kid.SnapPeg is CabinSnapPeg ? CabinRiderDepth : RiderDepth);
        Building.AddSeat(chairSnapPeg);
        HandOutBalloons();
    }

    /// <summary>Opens or closes the kiosk's shutter. Called when the player taps it.</summary>
    public void WindowTapped()
    {
        bool opens = flap.IsNearlyClosed;
        Train.PlayClip(opens ? openClip : closeClip);
        if (opens) flap.Open(fullyOpenRotation);
        else flap.Close();
    }

    /// <summary>
    /// Replaces a cake with a new one once a rider has had time to eat it, even if the rider has dropped it in the meantime.
    /// </summary>
    public void ReplaceAfterMeal(Cake cake, TrainKid eater)
    {
        cake.Interactive = false;
        After(EatSeconds, () =>
        {
            if (eater.HeldProps.CelebPropInHands == cake) eater.HeldProps.DestroyItemInHands();
            else if (cake.IsAlive()) cake.Object.Destroy();
            AddCake(cake.InitPosition);
        });
    }

    public void AddCake(Vector3 position)
    {
        var cake = cakePrefab.Copy(position: position, isActive: true).Require<Cake>();
        cake.counter = nextCakeNumber;
        nextCakeNumber++;
    }

    // Figures on the chair and on the fixed bricks are moved off the screen.
    protected override void RemoveFittings()
    {
        Train.carriages[0].HideFixed123Bricks();
        Building.RemoveSeat(chairSnapPeg);
    }

    protected override void OnCreated()
    {
        instances.Add(this);
        flap = new(this, flapTransform, fullyClosedRotation);
        flapTransform.LocalRotation = fullyClosedRotation;
    }

    protected override void OnStarted()
    {
        foreach (var position in cakePositions) AddCake(position);
        foreach (var position in balloonPositions)
        {
            var offset = position with { X = position.X * SpacingFactor };
            balloonPrefab.Copy(position: Transform.Position + offset, isActive: true);
        }
    }

    protected override void OnDestroyed() => instances.Remove(this);

    void PrepareCat(TrainCat cat)
    {
        if (Train.IsOnEngine(cat.SnapPeg)) Building.AnchoredAnimalBricks.AddIfMissing(cat);
        else if (cat.SnapPeg is null && !cat.IsVisible) cat.AppearAtStation(this);
        cat.OverrideZDragPos(CatDepth);
    }

    // Gives a balloon to each rider on the ground. The last rider gets the chair, or the cat if there is no such rider.
    void HandOutBalloons()
    {
        TrainKid? lastKid = null;
        foreach (var kid in Train.trainKids)
        {
            if (kid.SnapPeg is not null || kid.IsDragged) continue;
            var balloon = balloonPrefab.Copy(isActive: true).Require<Balloon>();
            balloon.IsRespawning = false;
            kid.HeldProps.HoldProp(balloon);
            balloon.Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
            lastKid = kid;
        }
        if (lastKid is not null) lastKid.RideOn(chairSnapPeg);
        else if (Train.trainCat.AliveOrNull() is { SnapPeg: null, IsDragged: false } cat) cat.RideOn(chairSnapPeg);
    }
}
