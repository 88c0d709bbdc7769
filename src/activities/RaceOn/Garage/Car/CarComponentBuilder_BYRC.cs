namespace Mobbi.RacingCars;

/// <summary>Builds the car on the turntable. Its parts can be tapped, and dragged to rotate the turntable.</summary>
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

    void Follow(CarComponent part, Action<ITouchable> handleTap)
    {
        part.OnTap += handleTap;
        turnTable.Follow(part);
    }

    void Unsubscribe(CarComponent? part, Action<ITouchable> handleTap)
    {
        if (part.OrNull() is not { } previousPart) return;
        previousPart.OnTap -= handleTap;
        turnTable.Unsubscribe(previousPart);
    }

    void TapBody(ITouchable part) => OnTapBody?.Invoke(part);

    void TapWheels(ITouchable part) => OnTapWheels?.Invoke(part);

    void TapHead(ITouchable part) => OnTapHead?.Invoke(part);
}
