namespace Mobbi.CreativeBuilding;

/// <summary>Answers the moment it is touched, with a movement and a sound.</summary>
public sealed class Answer : Component, IPointerDown
{
    /// <summary>Who moves, if that is not the object itself.</summary>
    public SceneObject? look;

    public string movement = "Wobble", sound = "";

    void IPointerDown.OnPointerDown(PointerEvent finger)
    {
        (look ?? Object).Act(movement);
        if (sound != "") Sound.Play(sound, Transform);
    }
}
