using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>
/// Attach point on the station toilet. Any figure here uses the toilet, whether it came from the queue or the player put it there.
/// </summary>
public class ToiletAttachPoint : TottleAttachPoint_TSG
{
    public Toilet_PSTP toilet = null!;

    protected override void OnStarted()
    {
        shouldTriggerSit = true;
        isDropOnly = true;
        OnItemAttached += HandleItemAttached;
    }

    void HandleItemAttached(IAttachable item, AttachPoint attachPoint)
    {
        toilet.door.Toggle();
        var tottle = (TSG_Tottle)item;
        tottle.SetNeedToPee(false);
        tottle.StartTask(task => toilet.UseToiletRoutine(task, tottle));
    }

    /// <summary>Whether the item is a figure that can sit down here. Its hands must be free of food and drinks.</summary>
    public override bool CanAttach(IAttachable item) => item is TSG_Tottle tottle && tottle.HasEmptyHands() && base.CanAttach(item);

    /// <summary>Coroutine that briefly opens the doors of the portable toilet.</summary>
    public IEnumerator<Wait> OpenAndCloseQuickly()
    {
        const float OpenSeconds = .2f;
        toilet.door.Open();
        yield return Wait.Seconds(OpenSeconds);
        toilet.door.Close();
    }
}
