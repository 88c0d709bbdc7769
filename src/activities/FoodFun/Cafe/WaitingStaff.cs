namespace Mobbi.FoodFun;

/// <summary>
/// The waiter: carries food from the counter to the table, greets guests, and invites passers-by when there is nothing to serve.
/// </summary>
public sealed class WaitingStaff : StaffAtCornerCafe
{
    public SoundClip[] greetClips = [];
    public SoundClip impatientClip = null!;
    public SoundClip encourageClip = null!;
    public SoundClip encourageToConsumeClip = null!;

    Coroutine? greeting;

    public override void NextActivity()
    {
        base.NextActivity();
        SetNavAgentPriority(1);
        int seated = Cafe.SittingCustomers.Count;
        bool isFoodWaiting = Cafe.TakeAwayServingPoint.Item is not null && Cafe.ArrivedTakeAwayCustomer is null;
        if (!HasEmptyHands) GoToActivity(Cafe.ServingTable);
        else if (seated > 0 && (isFoodWaiting || Cafe.FreeSpotsForFoodOnTable > 0)) GoToActivity(Cafe.StaffTakeAwayServingPoint);
        else if (seated > 1) GoToActivity(Cafe.ServingTable);
        else EncouragePotentialCustomer();
    }

    public void ReachedServingPoint(ServingPoint servingPoint)
    {
        if (servingPoint != Cafe.StaffTakeAwayServingPoint || !HasEmptyHands) return;
        if (servingPoint.Item is FoodItem food)
        {
            AssignItem(food);
            GoToActivity(Cafe.ServingTable);
        }
        else Cafe.Grandma.ServeTakeAwayCustomer();
    }

    public void ReachedServingTable(ServingTable servingTable)
    {
        if (!HasEmptyHands) PutDown(servingTable);
        else if (Cafe.SittingCustomers.RandomElement() is { } guest)
        {
            if (Chance.Happens(.5f)) PromptToConsume(guest);
            else Impatient();
        }
    }

    /// <summary>As soon as he has time. Of several who sit down meanwhile he greets the last.</summary>
    public void GreetCustomer(CafeCustomer customer) => Restart(ref greeting, GreetCustomerCoroutine(customer));

    public void EncouragePotentialCustomer()
    {
        if (CanWalk()) Run(EncourageCoroutine());
    }

    /// <summary>The first who does not sit and is so near, not the nearest.</summary>
    public CafeCustomer? GetPotentialCustomerWithinRadius(float radius)
    {
        foreach (var holder in Cafe.CanHoldItemPeople)
            if (holder is CafeCustomer { IsSeated: false } customer && !Cafe.behindTheCafe.Hides(customer.Transform.Position)
                && Vector3.Distance(customer.Transform.Position, Transform.Position) < radius) return customer;
        return null;
    }

    void Impatient() => Say("Impatient", impatientClip);

    void PromptToConsume(CafeCustomer customer)
    {
        Transform.Forward = (customer.Transform.Position - Transform.Position).With(y: 0);
        Say("Encourage", encourageToConsumeClip);
    }

    void Say(string trigger, SoundClip? clip)
    {
        animator.SetTrigger(trigger);
        PlayOnce(clip);
    }

    IEnumerator<Wait> GreetCustomerCoroutine(CafeCustomer customer)
    {
        yield return Wait.Until(() => IsAtRest && HasEmptyHands);
        if (!customer.IsAlive) yield break;
        GoToPosition(Cafe.ServingTable.StandingPlace.Position);
        var run = tasks.Current;
        yield return Wait.Until(() => !run.IsNewest || destinationReached && IsIdle());
        if (!run.IsNewest || !customer.IsAlive) yield break;
        TurnTo(customer.HeadTransform);
        yield return Wait.Seconds(.5f);
        yield return Wait.Until(() => !run.IsNewest || IsIdle());
        if (!run.IsNewest || !customer.IsAlive) yield break;
        hiClip = Chance.Pick(greetClips);
        WaveAt(customer.HeadTransform);
    }

    IEnumerator<Wait> EncourageCoroutine()
    {
        GoToPosition(Cafe.EncourageCustomersFloorMarks.MaxBy(mark => Vector3.Distance(mark.Position, Transform.Position))!.Position);
        var run = tasks.Current;
        yield return Wait.Until(() => !run.IsNewest || destinationReached || GetPotentialCustomerWithinRadius(2) is not null);
        if (!run.IsNewest) yield break;
        run = tasks.Next();
        StandStill();
        yield return Wait.Until(() => !run.IsNewest || IsIdle());
        var near = GetPotentialCustomerWithinRadius(2);
        if (run.IsNewest && near is not null) TurnTo(near.HeadTransform);
        yield return Wait.Frame;
        yield return Wait.Until(() => !run.IsNewest || IsIdle());
        if (!run.IsNewest) yield break;
        if (Chance.Happens(.5f)) Say("Wave", hiClip);
        else Say("Encourage", encourageClip);
        if (near is null) GetPotentialCustomerWithinRadius(8)?.NextAction();
        yield return Wait.Seconds(2);
        if (run.IsNewest) TurnToCamera();
    }
}
