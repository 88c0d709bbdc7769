namespace Mobbi.FamilyCamping;

/// <summary>
/// Beach ball at the camp. The player can drag it, and kids can hold and throw it. If it leaves the screen or falls into the river, it
/// comes back after a while.
/// </summary>
public sealed class CampingFunBall : RoofLoad, IHoldable, ICollisionEnter
{
    public const string Tag = "Projectile";
    public const string WaterTag = "Water";
    public const string GroundTag = "Ground";

    /// <summary>
    /// Height below which the ball is lost, in units. The ball can fall through the ground if the player puts a character down on it.
    /// </summary>
    const float LostHeight = -1.5f;

    /// <summary>Height of the beach ball's centre while it lies on the ground, in units. Equals its radius.</summary>
    public float floorLevel;

    public PhysicsBody physBody = null!;
    public Collider ballCollider = null!;
    public SoundSource audioSource = null!;
    public SoundClip bounceClip = null!;

    /// <summary>Maximum distance that the ball can roll from the centre line of the pitch along the z axis, in units.</summary>
    public float rollingDepth = 1.1f;

    /// <summary>
    /// Colliders of all characters at the camp. The lost ball passes through them when it rolls back into view, because a character at the
    /// edge could block it.
    /// </summary>
    public List<Collider> personColliders = [];

    readonly BallRoll roll;
    readonly BallReturn ballReturn;
    readonly BallBounceSound bounceSound;
    bool isInited;
    float previousX;

    public CampingFunBall()
    {
        roll = new(this);
        ballReturn = new(this);
        bounceSound = new(this);
    }

    public enum BallState { InPlay, Dragged, Thrown, Held, OffScreen, InWater }

    /// <summary>Raised when the ball has left the screen or sunk into the river.</summary>
    public event Action? OnHidden;

    /// <summary>Raised when the lost ball comes back into view.</summary>
    public event Action? OnRevealed;

    public event Action? OnLandInWater;

    public event Action? OnTap;

    /// <summary>Raised when the ball is thrown twice as far as intended. The argument is the kid who threw it, or null.</summary>
    public event Action<CampingFunChild?>? OnBigThrow;

    public BallState State { get; private set; }

    public DraggableItem Draggable => this.Require<DraggableItem>();

    /// <summary>Whether the beach ball lies or rolls on the ground, where kids can take it.</summary>
    public bool IsLoose => isInited && State == BallState.InPlay && Object.IsActive;

    public bool IsLost => State is BallState.OffScreen or BallState.InWater;

    public Transform HoldInHandsRef { get => Transform; set => throw new NotSupportedException(); }

    Transform IHoldable.Transform { get => Transform; set => throw new NotSupportedException(); }

    /// <summary>Returns the launch velocity with which a thrown ball hits a target.</summary>
    /// <param name="angleInDegrees">Launch angle above the horizontal, in degrees.</param>
    public static Vector3 GetThrowVelocity(Vector3 origin, Vector3 target, float angleInDegrees)
    {
        float angle = float.DegreesToRadians(angleInDegrees);
        float slope = MathF.Tan(angle);
        var offset = (target - origin).With(y: 0);
        float distance = offset.Length();
        // The range is 0 if the target is so steeply below that the ball only has to be dropped.
        float range = MathF.Max(distance + (target.Y - origin.Y) / slope, 0);
        var direction = offset.With(y: distance * slope).Normalized();
        return direction * MathF.Sqrt(Physics.Gravity.Length() * range / MathF.Sin(2 * angle));
    }

    /// <summary>
    /// Enables the physics of the ball, and lets the player drag it. Called when the ball has been unpacked, and whenever it comes back
    /// into play.
    /// </summary>
    public void Init()
    {
        isInited = true;
        Draggable.CanDrag = true;
        ballCollider.IsEnabled = true;
        SetKinematic(false);
    }

    public void SetKinematic(bool value)
    {
        if (value) StopMoving();
        physBody.IsDynamic = !value;
    }

    public void Hold(Transform parent)
    {
        State = BallState.Held;
        roll.IsInView = true;
        SetKinematic(true);
        Transform.Parent = parent;
        Transform.LocalPosition = default;
    }

    public void Release()
    {
        State = BallState.InPlay;
        LeaveParent();
        SetKinematic(false);
    }

    public void StopMoving()
    {
        physBody.AngularVelocity = default;
        physBody.Velocity = default;
    }

    public CampingFunChild? GetHolder() => Object.GetInParents<CampingFunChild>();

    /// <summary>Throws the ball to a position. A misthrown ball goes half or twice as far as intended.</summary>
    /// <param name="chanceOfMisthrow">Probability of a misthrow, from 0 to 1.</param>
    /// <param name="thrower">Kid who throws the ball, or null.</param>
    public void ThrowTo(Vector3 targetPosition, CampingFunChild? thrower, float chanceOfMisthrow)
    {
        const float ThrowAngle = 60;
        var offset = targetPosition - Transform.Position;
        if (GameRandom.Happens(chanceOfMisthrow)) offset *= ChooseMisthrow(thrower);
        Launch(GetThrowVelocity(Transform.Position, Transform.Position + offset, ThrowAngle));
    }

    /// <summary>Returns a random distance multiplier for a misthrown ball: .5 for too short, or 2 for too far.</summary>
    float ChooseMisthrow(CampingFunChild? thrower)
    {
        const float ShortThrowProbability = .6f;
        if (GameRandom.Happens(ShortThrowProbability)) return .5f;
        OnBigThrow?.Invoke(thrower);
        return 2;
    }

    public void ThrowStraightUp()
    {
        const float TossSpeed = 10;
        Launch(new(0, TossSpeed, 0));
    }

    /// <summary>Brings the lost ball back into play.</summary>
    /// <param name="position">Starting position outside the view.</param>
    /// <param name="force">Impulse towards the pitch.</param>
    public void ReappearAt(Vector3 position, Vector3 force)
    {
        SetKinematic(true);
        Transform.Position = position with { Y = MathF.Max(position.Y, floorLevel) };
        roll.IsInView = false;
        Init();
        ballReturn.Begin();
        physBody.AddImpulse(force);
        State = BallState.InPlay;
    }

    /// <summary>Plays the bounce sound of the ball. The pitch rises with its speed.</summary>
    /// <param name="overrideVolume">Whether a slow ball sounds quieter. Otherwise, the sound has full volume.</param>
    public void PlayBounceSound(bool overrideVolume)
    {
        if (CampingFunController.Instance.IsActiveScene) bounceSound.Play(isSoftened: overrideVolume);
    }

    public void HandleDragBegin(PointerEvent pointer)
    {
        GetHolder()?.ReleaseItem();
        StopCoroutines();
        Release();
        State = BallState.Dragged;
        ballCollider.IsEnabled = true;
        SetKinematic(true);
        previousX = Transform.Position.X;
    }

    public void HandleDragUpdate(Vector3 position, Quaternion rotation, PointerEvent pointer)
    {
        const float DegreesPerUnit = 250;
        Transform.Position = position with { Y = MathF.Max(position.Y, floorLevel) };
        bool isOnGround = position.Y <= floorLevel;
        if (isOnGround) Transform.RotateInWorld(z: (previousX - position.X) * DegreesPerUnit);
        previousX = position.X;
    }

    public void HandleDragEnd(PointerEvent pointer)
    {
        const float MinSpinHeight = .1f;
        if (State != BallState.Dragged) return;
        Release();
        if (Transform.Position.Y > floorLevel + MinSpinHeight) SpinRandomly();
    }

    public void HandleTap(PointerEvent pointer) => OnTap?.Invoke();

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        if (State is not (BallState.InPlay or BallState.Thrown)) return;
        var surface = contact.Other;
        if (surface.Object.Tag == WaterTag)
        {
            surface.Get<CampingFunRiver>()?.splashController.SplashAt(contact.Point, 1);
            OnLandInWater?.Invoke();
            RunCoroutine(Sink());
        }
        else if (surface.Object.Tag == GroundTag)
        {
            State = BallState.InPlay;
            PlayBounceSound(overrideVolume: true);
        }
    }

    protected override void HandleLanded()
    {
        const float BounceImpulse = 15;
        PlayBounceSound(overrideVolume: false);
        Init();
        physBody.AddImpulse(new(0, BounceImpulse, 0));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        physBody.IsDynamic = false;
        Draggable.onDragBegin += HandleDragBegin;
        Draggable.onDragUpdate += HandleDragUpdate;
        Draggable.onDragEnd += HandleDragEnd;
        Draggable.onTap += HandleTap;
    }

    protected override void OnUpdate()
    {
        if (!isInited || State is not (BallState.InPlay or BallState.Thrown)) return;
        var position = Transform.Position;
        var (left, right) = Camera.GetCameraOf(this).GetEdges(position);
        roll.UpdateView(position, left, right);
        if (roll.HasComeIntoView) OnRevealed?.Invoke();
        ballReturn.EndWhenInView(position.X, left);
        roll.BounceOffPitchLimit(position);
        roll.UpdateRestTime();
        if (roll.IsAtRest(position)) State = BallState.InPlay;
        bool hasFallenThroughGround = position.Y < LostHeight;
        if (hasFallenThroughGround || roll.HasLeftView(position.X, left, right)) Hide();
    }

    void Launch(Vector3 velocity)
    {
        State = BallState.Thrown;
        ballReturn.AllowCatching();
        physBody.Velocity = velocity;
        SpinRandomly();
    }

    void SpinRandomly()
    {
        const float RadiansPerSecond = 20;
        physBody.AngularVelocity = Utils.RandomVector() * float.RadiansToDegrees(RadiansPerSecond);
    }

    IEnumerator<Wait> Sink()
    {
        State = BallState.InWater;
        ballCollider.IsEnabled = false;
        SetKinematic(true);
        var surface = Transform.Position;
        var riverBed = surface.With(y: -.5f);
        yield return Over(1, progress => Transform.Position = Blend.Lerp(surface, riverBed, progress));
        Hide();
    }

    void Hide()
    {
        State = BallState.OffScreen;
        ballCollider.IsEnabled = false;
        SetKinematic(true);
        Transform.Position = Transform.Position with { Y = -1 };
        OnHidden?.Invoke();
    }
}
