using static Mobbi.FireRescue.WakeUpSceneController;

namespace Mobbi.FireRescue;

/// <summary>
/// Map display on the fire truck. Shows the sleeping town, or the route to the fire during an alarm. A tap on it also counts as a tap on
/// the fire truck.
/// </summary>
sealed class WakeUpGPS : AbstractTappable
{
    const float Delay = .25f;
    const int FlickerCount = 5;

    public Texture mayhemTexture = null!;
    public Texture calmTexture = null!;
    public Texture flickTexture = null!;
    public SpriteRenderer screen = null!;

    Coroutine? flicker;

    public void HandleMayhemState() => Show(mayhemTexture);

    public void HandleCalmState() => Show(calmTexture);

    protected override void OnCreated()
    {
        base.OnCreated();
        screen.Texture = calmTexture;
    }

    protected override void HandleTap()
    {
        Firehouse.fireTruck.HandleOnBeingTouched();
        if (flicker is not { IsRunning: true }) flicker = RunCoroutine(FlickerScreen(screen.Texture));
    }

    void Show(Texture texture)
    {
        flicker?.Stop();
        screen.Texture = texture;
    }

    IEnumerator<Wait> FlickerScreen(Texture? normalTexture)
    {
        for (int i = 0; i < FlickerCount; i++)
        {
            Firehouse.PlayAudio(AudioId.GPSTap);
            screen.Texture = flickTexture;
            yield return Wait.Seconds(Delay);
            screen.Texture = normalTexture;
            yield return Wait.Seconds(Delay);
        }
    }
}
