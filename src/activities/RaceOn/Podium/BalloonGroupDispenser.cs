namespace Mobbi.RacingCars;

/// <summary>Bunch of balloons on strings. When the player takes a balloon, a new one inflates in its place.</summary>
public sealed class BalloonGroupDispenser : Component
{
    /// <summary>Physics body that the balloons are tied to.</summary>
    public PhysicsBody connectedRigidbody = null!;

    public int balloonMaxAmount = 4;

    /// <summary>Prefab of the balloons, kept inactive in the scene.</summary>
    public Balloon_TRPY balloonPrefab = null!;

    public List<RgbaColour> randomColors = [];

    readonly List<AttachPoint> attachPoints = [];

    /// <summary>Raised when a new balloon has spawned and is starting to inflate.</summary>
    public event Action<Balloon_TRPY>? OnSpawn;

    public void SpawnBalloon()
    {
        PlaySoundOnTransform(SFX.rcrs_balloon_inflate, Transform);
        var balloon = balloonPrefab.Object.Copy(connectedRigidbody.Transform, isActive: true).Require<Balloon_TRPY>();
        balloon.Transform.LocalPosition = default;
        balloon.Prop.AttachToPoint(attachPoints.Find(static point => point.IsAvailable));
        balloon.Prop.OnDetached += HandleBalloonDetached;
        balloon.SetColor(randomColors.RandomElement(RgbaColour.White));
        balloon.TieTo(connectedRigidbody);
        balloon.Inflate();
        OnSpawn?.Invoke(balloon);
    }

    /// <summary>Unties a balloon from the bunch and spawns a new one in its place.</summary>
    public void Release(Balloon_TRPY balloon)
    {
        balloon.Untie();
        balloon.Transform.Parent = null;
        balloon.Prop.OnDetached -= HandleBalloonDetached;
        SpawnBalloon();
    }

    protected override void OnStarted()
    {
        for (int i = 1; i <= balloonMaxAmount; i++)
            attachPoints.Add(connectedRigidbody.Object.AddChild($"AttachPoint {i}").Add<AttachPoint>());
        for (int i = 0; i < balloonMaxAmount; i++) SpawnBalloon();
    }

    void HandleBalloonDetached(IAttachable prop, AttachPoint point)
    {
        if (IsActiveAndEnabled && prop.transform.Get<Balloon_TRPY>() is { } balloon) Release(balloon);
    }
}
