namespace Mobbi.RacingCars;

/// <summary>Builds the car on the turntable. Each part tells when it is tapped, and can be pulled round.</summary>
public sealed class CarComponentBuilder_BYRC : CarComponentBuilder
{
    public TurnTable_BYRC turnTable = null!;

    public event Action<ITouchable>? OnTapHead, OnTapBody, OnTapWheels;

    public override void InstantiateBody(CarSelector.BodyType type)
    {
        Unsubscribe(Body, TapBody);
        base.InstantiateBody(type);
        Follow(Body!, TapBody);
    }

    public override CarComponentWheels InstantiateWheels(CarSelector.WheelType type)
    {
        Unsubscribe(Wheels, TapWheels);
        var wheels = base.InstantiateWheels(type);
        Follow(wheels, TapWheels);
        return wheels;
    }

    public override void InstantiateCharacter(CarSelector.CharacterType type)
    {
        Unsubscribe(Character, TapHead);
        base.InstantiateCharacter(type);
        Follow(Character!, TapHead);
    }

    void Follow(CarComponent part, Action<ITouchable> tap)
    {
        part.OnTap += tap;
        turnTable.Follow(part);
    }

    void Unsubscribe(CarComponent? part, Action<ITouchable> tap)
    {
        if (part.OrNull() is not { } old) return;
        old.OnTap -= tap;
        turnTable.Unsubscribe(old);
    }

    void TapBody(ITouchable part) => OnTapBody?.Invoke(part);

    void TapWheels(ITouchable part) => OnTapWheels?.Invoke(part);

    void TapHead(ITouchable part) => OnTapHead?.Invoke(part);
}
