namespace Mobbi.FamilyCamping;

/// <summary>The beach ball: it bounces, is dragged, held and thrown, and gets lost beside the picture or in the river.</summary>
public sealed class CampingFunBall : VanLoad, IHoldable, ICollisionEnter
{
    /// <summary>The tags by which the ball, the river and the ground are known.⧉3</summary>
    public const string Tag = "Projectile";
    public const string WaterTag = "Water";
    public const string GroundTag = "Ground";

    /// <summary>No ball comes up again from here.</summary>
    const float LostHeight = -1.5f;

    /// <summary>One semitone.</summary>
    const float Scale = 1.0594631f;

    /// <summary>The height of its middle when it lies on the ground.</summary>
    public float floorLevel;

    public PhysicsBody physBody = null!;
    public Collider ballCollider = null!;
    public SoundSource audioSource = null!;
    public SoundClip bounceClip = null!;

    /// <summary>How far it may roll before and behind the line of the game.</summary>
    public float rollingDepth = 1.1f;

    /// <summary>What it rolls through on its way back into the picture, or whoever stands at the edge would keep it out for good.</summary>
    public List<Collider> figures = [];

    bool isInited;
    bool isReturning;
    bool isInView = true;
    float previousX;
    float restTime;

    public enum BallState { InPlay, Dragged, Thrown, Held, OffScreen, InWater }

    public event Action? OnHidden, OnRevealed, OnLandInWater, OnTap;

    /// <summary>A throw has flown twice as far as it was meant to.</summary>
    public event Action<CampingFunChild?>? OnBigThrow;

    public BallState State { get; private set; }

    public DraggableItem Draggable => this.Require<DraggableItem>();

    /// <summary>It lies or rolls about for anybody to take.</summary>
    public bool IsLoose => isInited && State == BallState.InPlay && Object.IsActive;

    public bool IsLost => State is BallState.OffScreen or BallState.InWater;

    public Transform HoldInHandsRef { get => Transform; set { } }

    Transform IHoldable.Transform { get => Transform; set { } }

    /// <summary>The velocity with which a throw at an angle comes down on a target.</summary>
    public static Vector3 GetThrowVelocity(Vector3 origin, Vector3 target, float angleInDegrees)
    {
        float angle = float.DegreesToRadians(angleInDegrees);
        float slope = MathF.Tan(angle);
        var offset = (target - origin).With(y: 0);
        // A target steeply below needs no throw: the ball is dropped.
        float reach = MathF.Max(offset.Length() + (target.Y - origin.Y) / slope, 0);
        return offset.With(y: offset.Length() * slope).Normalized() * MathF.Sqrt(Physics.Gravity.Length() * reach / MathF.Sin(2 * angle));
    }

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
        isInView = true;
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

    public void StopMoving() => physBody.Velocity = physBody.AngularVelocity = default;

    public CampingFunChild? GetHolder() => Object.GetAbove<CampingFunChild>();

    public void ThrowTo(Vector3 targetPosition, CampingFunChild? thrower, float chanceOfMisthrow)
    {
        var offset = targetPosition - Transform.Position;
        if (Chance.Happens(chanceOfMisthrow))
        {
            bool isShort = Chance.Happens(.6f);
            offset *= isShort ? .5f : 2;
            if (!isShort) OnBigThrow?.Invoke(thrower);
        }
        Launch(GetThrowVelocity(Transform.Position, Transform.Position + offset, 60));
    }

    public void ThrowStraightUp() => Launch(new(0, 10, 0));

    public void ReappearAt(Vector3 position, Vector3 force)
    {
        SetKinematic(true);
        Transform.Position = position with { Y = MathF.Max(position.Y, floorLevel) };
        isInView = false;
        Init();
        SetReturning(true);
        physBody.AddImpulse(force);
        State = BallState.InPlay;
    }

    /// <param name="overrideVolume">The faster it is, the louder; otherwise as loud as can be.</param>
    public void PlayBounceSound(bool overrideVolume)
    {
        if (!CampingFunController.Instance.IsActiveScene) return;
        float power = 1 + physBody.Velocity.LengthSquared() / 50;
        audioSource.Pitch = MathF.Pow(Scale, power);
        audioSource.PlayOneShot(bounceClip, overrideVolume ? MathF.Min(Utils.RemapValue(power, 1, 3, .025f, 1), 1) : 1);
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
        Transform.Position = position with { Y = MathF.Max(position.Y, floorLevel) };
        if (position.Y <= floorLevel) Transform.RotateInWorld(z: (previousX - position.X) * 250);
        previousX = position.X;
    }

    public void HandleDragEnd(PointerEvent pointer)
    {
        if (State != BallState.Dragged) return;
        Release();
        if (Transform.Position.Y > floorLevel + .1f) SpinRandomly();
    }

    public void HandleTap(PointerEvent pointer) => OnTap?.Invoke();

    void ICollisionEnter.OnCollisionEnter(Contact contact)
    {
        if (State is not (BallState.InPlay or BallState.Thrown)) return;
        if (contact.Other.Object.Tag == WaterTag)
        {
            contact.Other.Get<CampingFunRiver>()?.splashController.SplashAt(contact.Point, 1);
            OnLandInWater?.Invoke();
            Run(Sink());
        }
        else if (contact.Other.Object.Tag == GroundTag)
        {
            State = BallState.InPlay;
            PlayBounceSound(true);
        }
    }

    protected override void HandleLanded()
    {
        PlayBounceSound(false);
        Init();
        physBody.AddImpulse(new(0, 15, 0));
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

    // Only the sides count: what flies out at the top comes down again, and a page that is half turned loses no ball.
    protected override void OnUpdate()
    {
        if (!isInited || State is not (BallState.InPlay or BallState.Thrown)) return;
        var position = Transform.Position;
        var (left, right) = Camera.For(this).EdgesAt(position);
        bool wasInView = isInView;
        isInView = position.X > left && position.X < right && position.Y > -1;
        if (isInView && !wasInView) OnRevealed?.Invoke();
        if (isReturning && position.X > left + 2.5f) SetReturning(false);
        KeepWithinReach(position);
        // A throw too weak to lift it never meets the ground anew, nor does one that ends between two children.
        restTime = physBody.Velocity.Length() < .1f ? restTime + Time.Delta : 0;
        if (restTime > .3f || position.Y < floorLevel + .02f && MathF.Abs(physBody.Velocity.Y) < .1f) State = BallState.InPlay;
        bool isRollingIn = !wasInView && position.X <= left && physBody.Velocity.X > .1f;
        bool isGone = position.X < left - floorLevel || position.X > right + floorLevel || physBody.Velocity.Length() < .1f;
        // Whoever is put down on it can press it through the ground.
        if (position.Y < LostHeight || !isInView && !isRollingIn && isGone) Hide();
    }

    void KeepWithinReach(Vector3 position)
    {
        float line = CampingFunController.Instance.ballGameDepth;
        float astray = position.Z - line;
        if (MathF.Abs(astray) <= rollingDepth) return;
        Transform.Position = position with { Z = line + MathF.CopySign(rollingDepth, astray) };
        if (astray * physBody.Velocity.Z > 0) physBody.Velocity *= new Vector3(1, 1, -.5f);
    }

    void SetReturning(bool value)
    {
        isReturning = value;
        foreach (var figure in figures) ballCollider.Ignore(figure, value);
    }

    void Launch(Vector3 velocity)
    {
        State = BallState.Thrown;
        // Children may catch it on its way back, but grown-ups at the edge would send it out again.
        foreach (var figure in figures)
            if (figure.GetAbove<CampingFunChild>() is not null) ballCollider.Ignore(figure, false);
        physBody.Velocity = velocity;
        SpinRandomly();
    }

    void SpinRandomly() => physBody.AngularVelocity = Utils.RandomVector() * float.RadiansToDegrees(20);

    IEnumerator<Wait> Sink()
    {
        State = BallState.InWater;
        ballCollider.IsEnabled = false;
        SetKinematic(true);
        var from = Transform.Position;
        yield return Over(1, progress => Transform.Position = Blend.Lerp(from, from.With(y: -.5f), progress));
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
