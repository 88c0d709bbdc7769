namespace Mobbi.NumberTrain;

/// <summary>The party: everybody gets a balloon, one has the chair, and there are cakes and presents to hand out.</summary>
public sealed class CelebrationStation : TrainStation
{
    /// <summary>Seconds in which a cake is eaten.</summary>
    const float EatSeconds = 4;

    /// <summary>How deep riders are carried here: among what stands around, and in a cargo box. And the cat.⧉3</summary>
    const float RiderDepth = -2.55f;
    const float BoxDepth = -3.4f;
    const float CatDepth = -4.2f;

    static readonly WorldSingleton<CelebrationStation> instances = new();

    /// <summary>The shutter of the kiosk, shut and open.⧉2</summary>
    static readonly Quaternion fullyClosedRotation = Angle.Euler(-180, 0, 0);
    static readonly Quaternion fullyOpenRotation = Angle.Euler(-180, -113, 0);

    public BaseSnapPeg chairSnapPeg = null!;

    /// <summary>A sleeping balloon and a sleeping cake.⧉2</summary>
    public SceneObject balloonPrefab = null!;
    public SceneObject cakePrefab = null!;

    /// <summary>
    /// Where cakes and balloons stand from the beginning; balloons, beside the station, further apart in a wide picture.⧉2
    /// </summary>
    public Vector3[] cakePositions = [];
    public Vector3[] balloonPositions = [];

    public Transform flapTransform = null!;

    public SoundClip openClip = null!;
    public SoundClip closeClip = null!;

    Flap flap = null!;
    int cakeCount;

    public static CelebrationStation Instance => instances.Current!;

    public override void ResetTrain()
    {
        base.ResetTrain();
        Train.carriages[0].SetColours(0);
        Train.carriages[0].ShowFixed123Bricks();
        foreach (var kid in Train.trainKids)
            if (kid.SnapPeg is { } seat && Train.animalSnapPegsOnTrainEngine.Contains(seat)) Building.AnchoredHumanBricks.AddIfMissing(kid);
            else if (kid.SnapPeg is not null || !kid.IsVisible) kid.Hide();
        if (Train.trainCat.OrNull() is { } cat)
        {
            if (cat.SnapPeg is { } perch
                && Train.animalSnapPegsOnTrainEngine.Contains(perch)) Building.AnchoredAnimalBricks.AddIfMissing(cat);
            else if (cat.SnapPeg is null && !cat.IsVisible) cat.AppearAtStation(this);
            cat.OverrideZDragPos(CatDepth);
        }
        foreach (var kid in Train.trainKids) kid.OverrideZDragPos(kid.SnapPeg is CabinSnapPeg ? BoxDepth : RiderDepth);
        Building.AddSeat(chairSnapPeg);
        HandOutBalloons();
    }

    /// <summary>Swings the shutter to the other side.</summary>
    public void WindowTapped()
    {
        bool opens = flap.IsNearlyShut;
        Train.PlayClip(opens ? openClip : closeClip);
        if (opens) flap.Open(fullyOpenRotation);
        else flap.Close();
    }

    /// <summary>Whoever has it by then, it is gone after a while, and the next one comes.</summary>
    public void EatUp(Cake cake, TrainKid eater)
    {
        cake.Interactive = false;
        After(EatSeconds, () =>
        {
            if (eater.Hands.CelebPropInHands == cake) eater.Hands.DestroyItemInHands();
            else if (cake.IsAlive()) cake.Object.Destroy();
            AddCake(cake.InitPosition);
        });
    }

    public void AddCake(Vector3 position) => cakePrefab.Copy(at: position, isActive: true).Require<Cake>().counter = cakeCount++;

    /// <summary>Who sits there has to stand up.</summary>
    public void ClearChair() => Building.RemoveSeat(chairSnapPeg);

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
            balloonPrefab.Copy(at: Transform.Position + position with { X = position.X * SpacingFactor }, isActive: true);
    }

    protected override void OnDestroyed() => instances.Remove(this);

    // Those on the ground get one each, and the last of them the chair. With nobody there, the cat has it.
    void HandOutBalloons()
    {
        TrainKid? last = null;
        foreach (var kid in Train.trainKids)
        {
            if (kid.SnapPeg is not null || kid.IsDragged) continue;
            var balloon = balloonPrefab.Copy(isActive: true).Require<Balloon>();
            balloon.IsRespawning = false;
            kid.Hands.HoldProp(balloon);
            balloon.Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
            last = kid;
        }
        if (last is not null) last.RideOn(chairSnapPeg);
        else if (Train.trainCat.OrNull() is { SnapPeg: null, IsDragged: false } cat) cat.RideOn(chairSnapPeg);
    }
}
