namespace Mobbi.Cars;

/// <summary>
/// Food from the hot-dog stall. The cook throws it to the driver, or the player drags it there. If dropped anywhere else, it flies back to
/// the counter.
/// </summary>
public sealed class C_Food : DraggableFood
{
    const float FlightSeconds = .65f;
    const float FlightHeight = 1.25f;

    /// <summary>People that the player can give the food to.</summary>
    readonly List<C_Human> eaters = [];

    /// <summary>Position on the counter that the food returns to.</summary>
    Transform homePoint = null!;

    Coroutine? flight;

    /// <summary>Raised when the player taps the food or gives it to a person.</summary>
    public event Action? Chosen;

    protected override IReadOnlyList<ICanHoldItem> Holders => eaters;

    /// <summary>Puts the food back on the counter, as if it had not been eaten.</summary>
    /// <param name="eater">Person that the player can give the food to. If null, the player cannot touch the food.</param>
    public void Reset(C_Human? eater = null)
    {
        IsInteractable = eater is not null;
        eaters.Clear();
        if (eater is not null) eaters.Add(eater);
        PlaceInHand(homePoint);
    }

    /// <summary>Attaches the food to a person's hand immediately, without a flight.</summary>
    public void PlaceInHand(Transform hand)
    {
        flight?.Stop();
        AttachTo(hand, holdInHandsRef);
    }

    /// <summary>Throws the food to a target in an arc. Returns a <see cref="Wait"/> for the end of the flight.</summary>
    public Wait FlyTo(Transform target)
    {
        flight?.Stop();
        Transform.Parent = homePoint;
        var startPosition = Transform.Position;
        var startRotation = Transform.Rotation;
        flight = Over(FlightSeconds, progress =>
        {
            float eased = Easing.Cubic.Out(progress);
            float height = FlightHeight * Curves.Arc(progress, 0, 1);
            var position = Vector3.Lerp(startPosition, target.Position, eased).Add(y: height);
            Transform.SetPose(position, Blend.Lerp(startRotation, target.Rotation, eased));
        });
        return Wait.For(flight);
    }

    protected override void HandlePickedUp() => flight?.Stop();

    protected override void OnTap(PointerEvent pointer) => Chosen?.Invoke();

    protected override void GiveTo(ICanHoldItem holder)
    {
        base.GiveTo(holder);
        Chosen?.Invoke();
    }

    protected override void Drop(PointerEvent pointer) => FlyTo(homePoint);

    protected override void OnCreated()
    {
        homePoint = Transform.Parent!.Object.AddChild("Food home point", Transform.LocalPosition, Transform.LocalEulerAngles).Transform;
        Transform.Parent = homePoint;
    }
}
