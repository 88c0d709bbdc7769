using static Mobbi.DoctorDoctor.WR_SceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>Drops from the ceiling for the disco. Once it has hung there for a moment, a tap on it ends the dance.</summary>
sealed class WR_DiscoBall : MirrorBall, IPointerClick
{
    Routine? touchDelay;

    public override void Reveal()
    {
        base.Reveal();
        Restart(ref touchDelay, Utils.DoAfter(3, null));
    }

    public void OnPointerClick(PointerEvent finger)
    {
        Room.ResetTimeout();
        if (IsActive && touchDelay is { IsRunning: false }) Room.radio.ToggleRadio(false);
    }
}
