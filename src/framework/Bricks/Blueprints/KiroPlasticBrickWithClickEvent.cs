using Mobbi;

/// <summary>Plastic brick that raises an event when it is released without being correctly placed.</summary>
public class KiroPlasticBrickWithClickEvent : KiroPlasticBrick
{
    public event Action? onClick;

    public override void OnPointerUp(PointerEvent? pointer)
    {
        if (CanBeMoved && !IsCorrectlyPlaced) onClick?.Invoke();
        base.OnPointerUp(pointer);
    }
}
