using Mobbi;

/// <summary>Tells whenever it is let go, as long as it is not where it belongs.</summary>
public class KiroPlasticBrickWithClickEvent : KiroPlasticBrick
{
    public event Action? onClick;

    public override void OnPointerUp(PointerEvent? eventData)
    {
        if (IsInPlay && !IsCorrectlyPlaced) onClick?.Invoke();
        base.OnPointerUp(eventData);
    }
}
