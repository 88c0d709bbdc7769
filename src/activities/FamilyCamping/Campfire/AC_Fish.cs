namespace Mobbi.FamilyCamping;

/// <summary>Fish on a stick, which steams while it cooks over the campfire.</summary>
public sealed class AC_Fish : AC_MobbiProp
{
    public Animator anim = null!;
    public Steam steam = null!;

    public AC_Food Food => this.Require<AC_Food>();

    public void Cook(bool cooking)
    {
        anim.SetBool("IsCooking", cooking);
        if (cooking) steam.StartSteam();
        else steam.StopSteam();
    }

    public override void Signal()
    {
        anim.SetTrigger("DoSignal");
        Sound.Play(OutdoorScenery.BoingSound, Transform);
    }

    public override void HandleDragBegin(PointerEvent pointer)
    {
        base.HandleDragBegin(pointer);
        Cook(false);
    }
}
