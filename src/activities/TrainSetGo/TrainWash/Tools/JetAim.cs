namespace Mobbi.TrainSetGo;

/// <summary>Tilts the water gun so that its jet comes down on a cart, if the pressure carries that far.</summary>
public sealed class JetAim : Component
{
    /// <summary>The layer of all that stops water.</summary>
    public const int Wet = 21;

    const float TiltRate = 12;

    public WaterGun_TWSH gun = null!;

    /// <summary>One for each cart. They stand in for all that is built on it, as long as the water runs.</summary>
    public BoxCollider[] targets = [];

    bool wasSpouting;

    // Before the gun lets the next drop go.
    protected override int Order => -1;

    protected override void OnLateUpdate()
    {
        var (stream, body) = (gun.Stream, gun.body);
        if (!stream.IsActive || TrainController_TSG.Instance is not { } train)
        {
            if (wasSpouting) body.LocalRotation = Quaternion.Identity;
            wasSpouting = false;
            return;
        }
        wasSpouting = true;
        for (int i = 0; i < targets.Length; i++) Cover(targets[i], train, i);

        // Whoever holds it points it at the cart that is meant, which need not be the nearest.
        var target = targets.Where(static target => target.IsEnabled).MinBy(target => gun.IsAttached
            ? Angle.Between(Transform.Forward.With(y: 0), (target.Transform.Position - Transform.Position).With(y: 0))
            : Vector3.Distance(target.Transform.Position with { Y = Transform.Position.Y }, Transform.Position))!;
        var nozzle = gun.waterStartPosition;
        var way = target.Transform.Position - nozzle.Position;
        var aim = Angle.LookAlong(Throw(way, stream.flowSpeed * stream.flowSpeedMultiplier, stream.gravity));
        body.Rotation = Quaternion.Slerp(body.Rotation, aim, MathF.Min(Time.Delta * TiltRate, 1));
        nozzle.Rotation = aim;
    }

    // The flatter of the two arcs that end there; out of reach, the one that comes nearest.
    static Vector3 Throw(Vector3 way, float speed, float gravity)
    {
        float reach = speed * speed / gravity, far = way.With(y: 0).Length();
        float spare = reach * reach - far * far - 2 * way.Y * reach;
        return way with { Y = spare > 0 ? reach - MathF.Sqrt(spare) : MathF.Min(reach, way.Y + way.Length()) };
    }

    static void Cover(BoxCollider target, TrainController_TSG train, int cart)
    {
        if (!(target.IsEnabled = cart < train.NumCarts)) return;
        var (bounds, middle) = (train.GetBounds(cart), train.MudControllers[cart].Transform.Position);
        target.Transform.Position = middle with { Y = bounds.Centre.Y };
        target.Size = new(3.2f, MathF.Round((bounds.High.Y - bounds.Low.Y) * .8f, 1), 1.6f);
    }
}
