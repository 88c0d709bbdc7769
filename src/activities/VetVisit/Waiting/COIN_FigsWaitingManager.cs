namespace Mobbi.AtTheVet;

/// <summary>
/// Assigns each pet owner in the vet's yard a stool or a place to stand. Free stools are offered in turn, so that two owners do not run to
/// the same one.
/// </summary>
sealed class COIN_FigsWaitingManager : WaitingPlaces
{
    AttachPoint? lastUsedStool;

    protected override AttachPoint? GetFirstAvailableStool()
    {
        var freeStools = StoolAttachPoints.FindAll(static stool => stool.IsAvailable);
        lastUsedStool = freeStools.Find(stool => stool != lastUsedStool) ?? freeStools.FirstOrDefault();
        return lastUsedStool;
    }

    protected override void HandleStoolDetached(AttachPoint stool)
    {
        lastUsedStool = null;
        base.HandleStoolDetached(stool);
    }
}
