using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>Has just got up: yawns now and then, laughs when tickled, and looks at whatever the finger touches.</summary>
public sealed class EarlyBird : AbstractTappable
{
    TottleHumanFace? face;
    TottleHead? head;

    /// <summary>What it does by itself, and how it looks then.</summary>
    public Vector3 mood = HumanExpression.Yawning;
    public string sound = "yawn";

    protected override void OnStarted()
    {
        (face, head) = (this.Get<TottleHumanFace>(), this.Get<TottleHead>());
        CallEvery(9, Yawn, first: 4);
    }

    protected override void HandleTap()
    {
        Object.Act("Laugh");
        Sound.Play("vo_character_laugh", Transform);
        face!.PushExpression(HumanExpression.Laughing, 1.4f, overwriteAllPrevious: true);
    }

    protected override void OnUpdate()
    {
        foreach (var finger in Pointers.Fingers)
            if (finger.IsNew && finger.Under is { } thing && thing != Object)
                head!.SetTemporaryObjectOfInterest(thing.Transform, 2, overrideCurrent: true);
    }

    void Yawn()
    {
        if (!IsRunning) return;
        face!.PushExpression(mood, 1.6f, overwriteAllPrevious: false);
        Sound.Play(sound, Transform);
    }
}
