using Mobbi.Tottle;
using static Mobbi.TrainSetGo.Audio_TrainSetGo;

namespace Mobbi.TrainSetGo;

/// <summary>Makes the dog at the café run to its bush from time to time.</summary>
sealed class DogWalk(SceneController_PSTP station)
{
    Coroutine? dogWalk;

    TSG_Tottle Dog => station.Dog;

    public void Start() => station.Restart(ref dogWalk, WalkTheDog());

    IEnumerator<Wait> WalkTheDog()
    {
        const float FirstWalkDelay = 30;
        const float CheckInterval = 3;
        yield return Wait.Seconds(FirstWalkDelay);
        while (true)
        {
            yield return Wait.Seconds(CheckInterval);
            if (Dog is { IsBusy: false, IsDragging: false, IsAttached: false }) Dog.StartTask(PeeAtBush);
        }
    }

    IEnumerator<Wait> PeeAtBush(FigureTask task)
    {
        var body = Dog.Transform;
        var agent = Dog.SteeredAiAgent!;
        // The player may have put the dog down far from its lawn. Within its bounds, it would leap back there.
        agent.IgnoreBounds = true;
        try
        {
            yield return task.Seek(station.Bush, stoppingDistance: 1, doRun: true);
        }
        finally
        {
            agent.IgnoreBounds = false;
        }
        float yaw = body.EulerAngles.Y;
        try
        {
            body.RotateTo(new Vector3(20, yaw, 20), seconds: .5f).WithEase(Ease.OutBack);
            PlaySoundOnTransform(SFX.tsg_bathroom_toilet_peeing, station.Transform);
            yield return Wait.Seconds(3);
            yield return Wait.For(body.RotateTo(new Vector3(0, yaw, 0), seconds: .5f).WithEase(Ease.InOutSine));
        }
        finally
        {
            Tweening.Kill(body);
            body.Rotation = Angle.Euler(0, yaw, 0);
        }
        PlaySoundOnTransform(SFX.rem_mobbi_pug_bark_snuffle, body);
        yield return task.Step(onComplete => Dog.Wander(duration: 10, doOnComplete: onComplete));
    }

    public void Stop() => dogWalk?.Stop();
}
