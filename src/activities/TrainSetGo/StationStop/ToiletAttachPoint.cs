using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Attach point on the toilet of the station. Any figure on it uses the toilet, whether it came from the queue or the player put it there.
/// </summary>
public class ToiletAttachPoint : TottleAttachPoint_TSG
{
    public Toilet_PSTP toilet = null!;

    protected override void OnStarted()
    {
        shouldTriggerSit = true;
        OnItemAttached += HandleItemAttached;
    }

    void HandleItemAttached(IAttachable item, AttachPoint attachPoint)
    {
        toilet.door.Toggle();
        var tottle = (TSG_Tottle)item;
        tottle.SetNeedToPee(false);
        tottle.StartTask(task => toilet.UseToiletRoutine(task, tottle));
    }

    /// <summary>Whether an item is a figure that can sit down. The figure must not hold food or a drink.</summary>
    public override bool CanAttach(IAttachable item) => item is TSG_Tottle tottle && tottle.HasEmptyHands() && base.CanAttach(item);

    /// <summary>Opens the doors of the portable toilet and closes them again immediately.</summary>
    public IEnumerator<Wait> OpenAndCloseQuickly()
    {
        const float OpenSeconds = .2f;
        toilet.door.Open();
        yield return Wait.Seconds(OpenSeconds);
        toilet.door.Close();
    }
}
