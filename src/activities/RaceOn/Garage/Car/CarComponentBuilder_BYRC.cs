namespace Mobbi.RacingCars;

/// <summary>Builds the car on the turntable. The player can tap its parts, or drag them to rotate the turntable.</summary>
public sealed class CarComponentBuilder_BYRC : CarComponentBuilder
{
    public TurnTable_BYRC turnTable = null!;

    public event Action<ITouchable>? OnTapHead, OnTapBody, OnTapWheels;

    public override void InstantiateBody(CarSelector.BodyType type)
    {
        UnsubscribeFrom(Body, HandleBodyTapped);
        base.InstantiateBody(type);
        SubscribeTo(Body!, HandleBodyTapped);
    }

    public override CarComponentWheels InstantiateWheels(CarSelector.WheelType type)
    {
        UnsubscribeFrom(Wheels, HandleWheelsTapped);
        var wheels = base.InstantiateWheels(type);
        SubscribeTo(wheels, HandleWheelsTapped);
        return wheels;
    }

    public override void InstantiateCharacter(CarSelector.CharacterType type)
    {
        UnsubscribeFrom(Character, HandleHeadTapped);
        base.InstantiateCharacter(type);
        SubscribeTo(Character!, HandleHeadTapped);
    }

    void SubscribeTo(CarComponent part, Action<ITouchable> handleTap)
    {
        part.OnTap += handleTap;
        turnTable.SubscribeToDrags(part);
    }

    void UnsubscribeFrom(CarComponent? part, Action<ITouchable> handleTap)
    {
        if (part.AliveOrNull() is not { } previousPart) return;
        previousPart.OnTap -= handleTap;
        turnTable.UnsubscribeFromDrags(previousPart);
    }

    void HandleBodyTapped(ITouchable part) => OnTapBody?.Invoke(part);

    internal void HandleWheelsTapped(ITouchable part) => OnTapWheels?.Invoke(part);

    void HandleHeadTapped(ITouchable part) => OnTapHead?.Invoke(part);
}
