using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Swing doors of the portable toilet. A tap opens or closes them and startles the figure inside.</summary>
public class ToiletDoor : TappableWindowOrDoor
{
    public Toilet_PSTP toilet = null!;

    /// <summary>Second door leaf, which mirrors the first.</summary>
    public Transform otherLeaf = null!;

    protected override void OnStarted()
    {
        base.OnStarted();
        OnOpen += () => Sound.Restart(SFX.rem_mobbi_door_open, Transform);
        OnClose += () => Sound.Restart(SFX.rem_mobbi_door_close, Transform);
    }

    public void Toggle() => base.HandleTap();

    protected override void OnLateUpdate() => otherLeaf.LocalRotation = Quaternion.Conjugate(swingingTransform!.LocalRotation);

    protected override void HandleTap()
    {
        Toggle();
        if (toilet.toiletPoint.Attached is TSG_Tottle guest) guest.WhenIdle(FrightenGuest);
    }

    // Startles the figure on the toilet, if it is still there. Several quick taps startle it only once.
    void FrightenGuest()
    {
        if (toilet.toiletPoint.Attached is not TSG_Tottle { IsIdle: true } guest || toilet.IsFlushing) return;
        Log.Info("Tottle Freaking");
        guest.FreakOut();
    }
}
