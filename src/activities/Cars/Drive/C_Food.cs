namespace Mobbi.Cars;

/// <summary>
/// Something to eat that is thrown from hand to hand in a bow, or carried to a hungry driver by a finger. Let go elsewhere, it flies home,
/// and when it has been eaten, it is there again.
/// </summary>
public sealed class C_Food : DraggableFood
{
    const float FlightSeconds = .65f;
    const float FlightHeight = 1.25f;

    readonly List<C_Human> eaters = [];
    Transform home = null!;
    Coroutine? flight;

    /// <summary>A finger has tapped it or put it into somebody's hands.</summary>
    public event Action? Chosen;

    protected override IReadOnlyList<ICanHoldItem> Holders => eaters;

    /// <summary>Lies where it lay at first.</summary>
    /// <param name="eater">May be given it by a finger; without one it cannot be touched.</param>
    public void Reset(C_Human? eater = null)
    {
        Interactable = eater is not null;
        eaters.Clear();
        if (eater is not null) eaters.Add(eater);
        PlaceInHand(home);
    }

    public void PlaceInHand(Transform hand)
    {
        flight?.Stop();
        LayOn(hand, holdInHandsRef);
    }

    public Wait FlyTo(Transform hand)
    {
        flight?.Stop();
        Transform.Parent = home;
        var from = Transform.Position;
        var start = Transform.Rotation;
        flight = Over(FlightSeconds, progress =>
        {
            float eased = Easing.Cubic.Out(progress);
            Transform.SetPose(Vector3.Lerp(from, hand.Position, eased).Add(y: FlightHeight * Curves.Arc(progress, 0, 1)),
                Blend.Lerp(start, hand.Rotation, eased));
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

    protected override void Drop(PointerEvent pointer) => FlyTo(home);

    protected override void OnCreated()
    {
        home = Transform.Parent!.Object.AddChild("Place of the food", Transform.LocalPosition, Transform.LocalAngles).Transform;
        Transform.Parent = home;
    }
}
