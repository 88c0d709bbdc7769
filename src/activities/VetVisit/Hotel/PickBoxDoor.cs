using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>The door of a box: it can ask for a tap, and shuts when it is told to, wherever it is.</summary>
sealed class PickBoxDoor : TappableWindowOrDoor
{
    public void SignalDoor()
    {
        if (isOpen) return;
        Glides.Finish(swingingTransform!);
        swingingTransform!.PunchTurn(openRotation * .25f, .4f, vibrato: 2);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnOpen += () => PlaySoundOnTransform(SFX.rem_mobbi_door_open, swingingTransform!);
        OnClose += () => PlaySoundOnTransform(SFX.rem_mobbi_door_close, swingingTransform!);
    }
}
