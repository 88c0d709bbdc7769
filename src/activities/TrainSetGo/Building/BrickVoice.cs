using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Lets a brick answer when it is tapped and when it is put on the train: the bell rings, the pig grunts.</summary>
public sealed class BrickVoice : Component
{
    /// <summary>None is empty.</summary>
    public string sound = "";

    /// <summary>What wobbles, so that whatever is built on the brick stays where it is.</summary>
    public SceneObject look = null!;

    /// <summary>Who stands on it and makes the sound.</summary>
    public Animator? animal;

    protected override void OnCreated()
    {
        var prop = this.The<BrickBuildingProp_MKTR>();
        prop.OnTap += HandleTap;
        prop.OnDragEnd += HandleDragEnd;
    }

    void HandleTap(ITouchable brick)
    {
        look.Act("Wobble");
        Call(sound == "" ? Audio_TrainSetGo.SFX.rem_brick_movement : sound);
    }

    void HandleDragEnd(ITouchable brick, PointerEvent finger)
    {
        if (sound != "" && brick is IAttachable { IsAttached: true }) Call(sound);
    }

    void Call(string name)
    {
        Sound.PlayAgain(name, Transform);
        animal?.Play(AnimalClips.Calling);
    }
}
