using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>The swing doors of the cabin. Whoever sits behind them gets a fright when they are tapped.</summary>
public class ToiletDoor : TappableWindowOrDoor
{
    public Toilet_PSTP toilet = null!;

    /// <summary>Does what the swinging leaf does, the other way round.</summary>
    public Transform otherLeaf = null!;

    public void Toggle() => base.HandleTap();

    protected override void OnStarted()
    {
        base.OnStarted();
        OnOpen += () => Sound.Restart(SFX.rem_mobbi_door_open, Transform);
        OnClose += () => Sound.Restart(SFX.rem_mobbi_door_close, Transform);
    }

    protected override void OnLateUpdate() => otherLeaf.LocalRotation = Quaternion.Conjugate(swingingTransform!.LocalRotation);

    protected override void HandleTap()
    {
        Toggle();
        if (toilet.toiletPoint.Attached is TSG_Tottle sitter) sitter.WhenIdle(Frighten);
    }

    // However many taps have come meanwhile, it is one fright; and none for somebody who has left by now.
    void Frighten()
    {
        if (toilet.toiletPoint.Attached is not TSG_Tottle { IsIdle: true } sitter || toilet.IsFlushing) return;
        Log.Info("Tottle Freaking");
        sitter.FreakOut();
    }
}
