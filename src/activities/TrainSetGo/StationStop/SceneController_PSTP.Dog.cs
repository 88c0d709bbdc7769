using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

// The dog, who does not queue.
public partial class SceneController_PSTP
{
    public TSG_Tottle Dog = null!;

    /// <summary>Where the dog goes.</summary>
    public Transform Bush = null!;

    Routine? dogRoutine;

    IEnumerator<Wait> WalkTheDog()
    {
        yield return Wait.Seconds(30);
        while (true)
        {
            yield return Wait.Seconds(3);
            if (!Dog.IsBusy) Dog.Do(PeeAtBush);
        }
    }

    IEnumerator<Wait> PeeAtBush(Errand errand)
    {
        var body = Dog.Transform;
        yield return errand.Seek(Bush!, 1, doRun: true);
        float yaw = body.Angles.Y;
        body.TurnTo(new Vector3(20, yaw, 20), .5f).Eased(Ease.OutBack);
        PlaySoundOnTransform(SFX.tsg_bathroom_toilet_peeing, Transform);
        yield return Wait.Seconds(3);
        yield return Wait.For(body.TurnTo(new Vector3(0, yaw, 0), .5f).Eased(Ease.InOutSine));
        PlaySoundOnTransform(SFX.rem_mobbi_pug_bark_snuffle, body);
        yield return errand.Step(done => Dog.Wander(10, doOnComplete: done));
    }
}
