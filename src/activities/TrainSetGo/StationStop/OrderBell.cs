namespace Mobbi.TrainSetGo;

/// <summary>Makes the whole café one big button: wherever a finger touches it, the bell on its counter rings.</summary>
public class OrderBell : Component, IPointerDown
{
    public const string Ding = "sfx_tsg_counter_bell";

    public SceneObject bell = null!;

    public event Action? Rung;

    public void Ring()
    {
        Sound.PlayAgain(Ding, Transform);
        bell.Act("Wobble");
        Rung?.Invoke();
    }

    void IPointerDown.OnPointerDown(PointerEvent finger) => Ring();
}
