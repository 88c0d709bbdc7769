using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>The door of a box: it can ask for a tap, and shuts when it is told to, wherever it is.</summary>
sealed class PickBoxDoor : TappableWindowOrDoor
{
    /// <summary>Of the way open, when it asks: so far that a child sees it, and not what is behind it.</summary>
    const float AjarFraction = .4f;

    /// <summary>Swings ajar and shut again, twice.</summary>
    public void SignalDoor()
    {
        if (isOpen) return;
        Tweening.Finish(swingingTransform!);
        var leaf = swingingTransform!;
        var shut = leaf.LocalRotation;
        var row = Tweening.Sequence(leaf);
        for (int i = 0; i < 2; i++)
            row.Append(leaf.RotateLocalTo(openRotation * AjarFraction, .15f).Eased(Ease.OutBack))
                .Append(leaf.RotateLocalTo(shut, .25f).Eased(Ease.OutBounce));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OnOpen += () => PlaySoundOnTransform(SFX.rem_mobbi_door_open, swingingTransform!);
        OnClose += () => PlaySoundOnTransform(SFX.rem_mobbi_door_close, swingingTransform!);
    }
}
