using Mobbi;

/// <summary>Plastic brick that raises an event when the player releases it without having placed it correctly.</summary>
public class KiroPlasticBrickWithClickEvent : KiroPlasticBrick
{
    public event Action? onClick;

    public override void OnPointerUp(PointerEvent? pointer)
    {
        if (CanBeMoved && !IsCorrectlyPlaced) onClick?.Invoke();
        base.OnPointerUp(pointer);
    }
}
