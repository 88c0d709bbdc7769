namespace Mobbi.WinterHoliday;

/// <summary>
/// A wrapped present. A tap sends it flying to Santa, or to the first child if he sits; a finger carries it to whoever can take it. Let go
/// elsewhere it slides back to its spot, and flicked away it is replaced.
/// </summary>
public sealed class SantaPresent : Component, IPointerDown, IPointerUp, IPointerClick, IDragBegin
{
    /// <summary>Whoever is so near to the finger takes it, in shares of the picture's height.</summary>
    const float CatchDistance = .125f;

    /// <summary>Where a finger has to be for that: so high above the soles.⧉2</summary>
    const float KidHeight = .5f;
    const float SantaHeight = .75f;

    const float FlightTime = .5f;
    const float FlightDepth = -.51f;

    /// <summary>Units a second.⧉4</summary>
    const float FlickSpeed = 5;
    const float MinVerticalSpeed = -2;
    const float MaxFlickSpeed = 15;
    const float Gravity = 20;

    /// <summary>Seconds without a touch until the one in the first spot wiggles.</summary>
    const float InvitationDelay = 8;

    public float dragZPos;

    /// <summary>What others look at while it moves.</summary>
    public Transform focusPointTransform = null!;

    public Transform meshTransform = null!;

    /// <summary>How high the flight is at a share of its way.</summary>
    public KeyCurve presentCurve = new((0, 0), (.5f, 1), (1, 0));

    public ParticleSystem pSystem = null!;

    public Obstacle navMeshObstacle = null!;

    public int QueueIndex;

    /// <summary>Sparkles on each unit of its way.</summary>
    public float maxEmission = 4;

    Coroutine? motion;
    Coroutine? prompt;
    Coroutine? wiggling;
    PointerEvent? finger;
    Vector3 initPosition;
    Vector3 meshPosition;
    bool interactable = true;

    /// <summary>Whose hands it is in.</summary>
    IHoldPresent? holder;

    public bool IsDragged => finger is { IsDragging: true };

    /// <summary>It lies where children find it.</summary>
    public bool IsInSpot => holder is null && interactable && finger is null && motion is not { IsRunning: true };

    static SantaGrottoActivityController Grotto => SantaGrottoActivityController.Instance;

    static SantaQueueController Queue => SantaQueueController.Instance;

    static IEnumerable<GrottoPerson> Onlookers => Queue.QueueingHumans.Prepend<GrottoPerson>(Grotto.santa);

    /// <param name="b">Whether fingers can take it. The one that holds it now loses it.</param>
    public void SetInteractable(bool b)
    {
        interactable = b;
        finger = null;
        Restart(ref prompt, Prompt());
    }

    /// <summary>Lies down where it belongs from now on.</summary>
    public void LieIn(Vector3 position)
    {
        initPosition = position;
        SnapBack();
    }

    public void SnapBack()
    {
        motion?.Stop();
        LeaveHands();
        navMeshObstacle.IsEnabled = true;
        Transform.SetPose(initPosition, Quaternion.Identity);
        SetInteractable(true);
    }

    /// <summary>Into somebody's hands.</summary>
    internal void MoveToHands(IHoldPresent holder, Transform hands)
    {
        ParticleEmision(0);
        navMeshObstacle.IsEnabled = false;
        this.holder = holder;
        float size = meshTransform.Scale.Y;
        Transform.Parent = hands;
        // It is as large in small hands as in large ones.
        Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
        Transform.LocalScale = new(size / meshTransform.Scale.Y);
    }

    internal void LeaveHands()
    {
        if (holder is null) return;
        holder = null;
        Transform.Parent = null;
        Transform.LocalScale = Vector3.One;
        Transform.Rotation = Quaternion.Identity;
    }

    public void ParticleEmision(float value) => pSystem.RateOverDistance = value;

    /// <summary>Invites the child.</summary>
    public void Wiggle()
    {
        Grotto.PlayPromptAudio();
        Over(ref wiggling, .67f, progress =>
        {
            float lift = progress < .5f ? Easing.Quadratic.Out(2 * progress) : 1 - Easing.Quadratic.In(2 * progress - 1);
            meshTransform.LocalPosition = meshPosition.Add(y: .15f * lift);
            meshTransform.LocalRotation = Angle.Euler(0, 0, lift * MathF.Sin(20 * .67f * progress) * 15);
        }, () => meshTransform.SetLocal(meshPosition, Quaternion.Identity, meshTransform.LocalScale));
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        if (this.finger is { IsDown: true } || !interactable) return;
        // One that flies away can be caught.
        if (holder is null) motion?.Stop();
        this.finger = pointer;
        prompt?.Stop();
        Grotto.LastInteraction = Time.Now;
    }

    void IPointerClick.OnPointerClick(PointerEvent pointer)
    {
        if (pointer.IsDragging || !interactable || holder is not null) return;
        if (GetCatcher() is not { } target)
        {
            Wiggle();
            return;
        }
        CameraEffects.Instance.OrNull()?.ResetCamera();
        target.PresentInHands = this;
        SetInteractable(false);
        Restart(ref motion, FlyTo(target));
    }

    void IDragBegin.OnDragBegin(PointerEvent pointer)
    {
        if (pointer == this.finger) Restart(ref motion, Follow(pointer));
    }

    void IPointerUp.OnPointerUp(PointerEvent pointer)
    {
        if (pointer != this.finger || pointer.IsDragging) return;
        this.finger = null;
        if (holder is { } owner) GiveTo(owner);
        // One that was caught in its flight and let go again has no other way home.
        else if (Transform.Position != initPosition) SnapBack();
        Restart(ref prompt, Prompt());
    }

    protected override void OnCreated() => meshPosition = meshTransform.LocalPosition;

    protected override void OnDisabled() => finger = null;

    IEnumerator<Wait> Follow(PointerEvent pointer)
    {
        var plane = DragPlane.Through(new(0, 0, dragZPos));
        var hand = new VelocityTracker(Transform.Position);
        navMeshObstacle.IsEnabled = false;
        ParticleEmision(maxEmission);
        Watch();
        while (this.finger == pointer && pointer.IsDown)
        {
            var position = plane.PointUnder(pointer, Camera.For(this)) ?? Transform.Position;
            hand.Update(position);
            var taker = GetHoldPresentHuman(pointer.Position);
            if (taker != holder)
            {
                holder?.ReleasePresent(this);
                taker?.HoldPresent(this);
                ParticleEmision(maxEmission);
            }
            if (holder is null) Transform.Position = position;
            yield return Wait.Frame;
        }
        ParticleEmision(0);
        if (this.finger != pointer) yield break;
        this.finger = null;
        motion = null;
        if (holder is { } owner)
        {
            GiveTo(owner);
            yield break;
        }
        foreach (var person in Onlookers) person.LookAround();
        var speed = hand.Velocity with { Z = 0 };
        if (speed.Y > MinVerticalSpeed && MathF.Abs(speed.X) > FlickSpeed) Restart(ref motion, FlyAway(speed));
        else SnapBack();
    }

    void GiveTo(IHoldPresent owner)
    {
        owner.AssignPresent(this);
        foreach (var person in Onlookers) person.SetTemporaryObjectOfInterest(focusPointTransform, 2, overrideCurrent: true);
    }

    // One present flies at a time, and only while somebody waits for it.
    static GrottoPerson? GetCatcher()
    {
        var santa = Grotto.santa;
        if (santa.PresentInHands is not null || Queue.First is not { PresentInHands: null } first) return null;
        return santa.SnapPeg is null ? santa.CanCatch ? santa : null : first.ReachedDestination ? first : null;
    }

    void Watch()
    {
        foreach (var person in Onlookers)
            if (person.PresentInHands is null) person.ObjectOfInterest = focusPointTransform;
    }

    /// <summary>Who would take it from a finger there.</summary>
    public IHoldPresent? GetHoldPresentHuman(Vector2 screenPos)
    {
        var camera = Camera.For(this);
        var santa = Grotto.santa;
        IHoldPresent? best = null;
        float nearest = MathF.Pow(CatchDistance * Screen.Height, 2);
        foreach (var kid in Queue.QueueingHumans) Try(kid, KidHeight);
        if (santa.PresentInHands is { } other && other != this) return best;
        var child = best;
        Try(santa, SantaHeight);
        if (best != child) return santa;
        foreach (var kid in Grotto.PeggedKids) Try(kid, KidHeight);
        return best;

        void Try(GrottoPerson person, float height)
        {
            if (person.PresentInHands is { } held && held != this || person.IsDragged || person.IsInAir || !person.CanHoldPresent()) return;
            float distance = Vector2.DistanceSquared(screenPos, camera.ToScreen(person.Transform.Position.Add(y: height)).AsVector2());
            if (distance < nearest)
            {
                best = person;
                nearest = distance;
            }
        }
    }

    IEnumerator<Wait> FlyTo(GrottoPerson target)
    {
        Vector3 from = Transform.Position;
        Vector3 to = target.pickUpBrickParent.Position;
        float height = Vector3.Distance(from, to) * .35f + 1;
        navMeshObstacle.IsEnabled = false;
        ParticleEmision(maxEmission);
        Grotto.PlayPresentTapClip();
        Watch();
        yield return Wait.Over(FlightTime, progress => Transform.Position =
            Blend.Slerp(from, to, progress).Add(y: presentCurve.Evaluate(progress) * height) with { Z = FlightDepth });
        motion = null;
        target.AssignPresent(this);
    }

    IEnumerator<Wait> FlyAway(Vector3 speed)
    {
        if (speed.Length() > MaxFlickSpeed) speed = speed.Normalized() * MaxFlickSpeed;
        var renderer = meshTransform.Require<Renderer>();
        while (renderer.IsVisible)
        {
            Transform.Position += speed * Time.Delta;
            speed.Y -= Gravity * Time.Delta;
            yield return Wait.Frame;
        }
        Grotto.ReStockPresent(QueueIndex);
        Object.Destroy();
    }

    IEnumerator<Wait> Prompt()
    {
        Grotto.LastInteraction = Time.Now;
        while (true)
        {
            yield return Wait.Frame;
            if (!IsInSpot || Time.Now - Grotto.LastInteraction <= QueueIndex + InvitationDelay) continue;
            Grotto.LastInteraction = Time.Now;
            Wiggle();
        }
    }
}
