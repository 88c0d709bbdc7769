using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>The door of a box: it can ask for a tap, and shuts when it is told to, wherever it is.</summary>
sealed class PickBoxDoor : TappableWindowOrDoor
{
    public void SignalDoor()
    {
        if (isOpen) return;
        Glides.Finish(swingingTransform!);
        var leaf = swingingTransform!;
        Glides.Row(leaf)
            .Append(leaf.TurnLocalTo(openRotation * .25f, .15f).Eased(Ease.OutBack))
            .Append(leaf.TurnLocalTo(leaf.LocalRotation, .25f).Eased(Ease.OutBounce));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnOpen += () => PlaySoundOnTransform(SFX.rem_mobbi_door_open, swingingTransform!);
        OnClose += () => PlaySoundOnTransform(SFX.rem_mobbi_door_close, swingingTransform!);
    }
}
