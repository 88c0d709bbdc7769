namespace Mobbi.Cars;

/// <summary>Something to eat that flies from hand to hand in a bow, and is there again when it has been eaten.</summary>
public sealed class C_Food : Component, IPointerClick
{
    const float FlightSeconds = .65f, FlightHeight = 1.25f;

    /// <summary>Of the crumbs.</summary>
    public Tint skinColor = Tint.White, pulpColor = Tint.White;

    Transform? home;
    Vector3 place;
    Quaternion turned;

    public event Action<PointerEvent>? OnHandleTapEvent;

    void IPointerClick.OnPointerClick(PointerEvent finger) => OnHandleTapEvent?.Invoke(finger);

    /// <summary>Lies where it lay at first.</summary>
    public void BeNew()
    {
        Transform.Parent = home;
        Transform.SetLocal(place, turned, Vector3.One);
    }

    public void LieIn(Transform hand)
    {
        Transform.Parent = hand;
        Transform.SetPose(hand.Position, hand.Rotation);
    }

    public Wait FlyTo(Transform hand)
    {
        Transform.Parent = home;
        var (from, start) = (Transform.Position, Transform.Rotation);
        return Wait.For(Run(Utils.DoActionForDuration(FlightSeconds, share =>
        {
            float eased = Easing.Cubic.Out(share);
            Transform.SetPose(Vector3.Lerp(from, hand.Position, eased).Add(y: FlightHeight * Timing.Arc(share, 0, 1)),
                Blend.Between(start, hand.Rotation, eased));
        })));
    }

    protected override void OnCreated()
    {
        home = Transform.Parent;
        place = Transform.LocalPosition;
        turned = Transform.LocalRotation;
    }
}
