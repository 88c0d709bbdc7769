using static Mobbi.Farm.TimeForBedSceneController;

namespace Mobbi.Farm;

/// <summary>
/// Pug that chases the first sheep towards the fence, to show the player what to do. Barks while waiting, and leaves once all sheep are in
/// the field.
/// </summary>
public sealed class SecondaryPug : FieldAnimal
{
    Coroutine? barking;
    Vector3 spawnPosition;

    public void EnterScene(Vector3 target)
    {
        Bedtime.PlayVO(AudioVO.PugVO_Wave);
        WalkToPosition(target, Bark);
    }

    public void StopPug()
    {
        Motions.Stop();
        StopWalking();
        Restart(ref barking, BarkRepeatedly());
    }

    /// <summary>Makes the pug leave the scene. If it is being dragged or falling, it lands first.</summary>
    public void ExitScene()
    {
        barking?.Stop();
        if (CanWalk()) TurnTo(spawnPosition, seconds: 1, RunOff);
    }

    public override void Land()
    {
        RunOff();
        base.Land();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        spawnPosition = Transform.Position;
    }

    protected override void WalkToPosition(Vector3 target, Action callback)
    {
        barking?.Stop();
        base.WalkToPosition(target, callback);
    }

    void RunOff()
    {
        Bedtime.PlayVO(AudioVO.PugVO_Wave);
        if (!Field.IsAnySheepOutside) WalkOffScreenTo(Field.IsInField(Transform) ? Field.OffScreenRight : Field.OffScreenLeft);
    }

    void Bark()
    {
        animator.SetTrigger("Jump");
        Bedtime.PlayVO(AudioVO.PugVO_Wave);
    }

    IEnumerator<Wait> BarkRepeatedly()
    {
        while (true)
        {
            Bark();
            yield return Wait.Seconds(GameRandom.Range(2, 5f));
        }
    }
}
