namespace Mobbi.FoodFun;

/// <summary>
/// Café waiter. Carries food from the counter to the table, greets customers, and invites passers-by when there is nothing to serve.
/// </summary>
public sealed class WaitingStaff : StaffAtCornerCafe
{
    /// <summary>Maximum distance at which the waiter turns to a passer-by to invite them, in units.</summary>
    const float InvitationDistance = 2;

    /// <summary>Maximum distance at which a passer-by responds to the waiter's invitation, in units.</summary>
    const float CallDistance = 8;

    public SoundClip[] greetClips = [];
    public SoundClip impatientClip = null!;
    public SoundClip encourageClip = null!;
    public SoundClip encourageToConsumeClip = null!;

    Coroutine? greeting;

    public override void NextActivity()
    {
        base.NextActivity();
        SetNavAgentPriority(1);
        int customerCount = Cafe.SittingCustomers.Count;
        bool isFoodWaiting = Cafe.TakeAwayServingPoint.Item is not null && Cafe.ArrivedTakeAwayCustomer is null;
        bool canServeCustomers = customerCount > 0 && (isFoodWaiting || Cafe.FreeSpotsForFoodOnTable > 0);
        if (!HasEmptyHands) GoToActivity(Cafe.ServingTable);
        else if (canServeCustomers) GoToActivity(Cafe.StaffTakeAwayServingPoint);
        else if (customerCount > 1) GoToActivity(Cafe.ServingTable);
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
        if (!HasEmptyHands) PutItemDown(servingTable);
        else if (Cafe.SittingCustomers.RandomElement() is { } customer)
        {
            if (GameRandom.Happens(.5f)) PromptToConsume(customer);
            else ShowImpatience();
        }
    }

    void PromptToConsume(CafeCustomer customer)
    {
        Transform.Forward = (customer.Transform.Position - Transform.Position).With(y: 0);
        PlayGesture("Encourage", encourageToConsumeClip);
    }

    void PlayGesture(string trigger, SoundClip? clip)
    {
        animator.SetTrigger(trigger);
        PlayOnce(clip);
    }

    void ShowImpatience() => PlayGesture("Impatient", impatientClip);

    /// <summary>
    /// Makes the waiter greet a customer as soon as he is free. If more customers sit down in the meantime, he only greets the last one.
    /// </summary>
    public void GreetCustomer(CafeCustomer customer) => Restart(ref greeting, WalkToTableAndWave(customer));

    IEnumerator<Wait> WalkToTableAndWave(CafeCustomer customer)
    {
        yield return Wait.Until(() => IsAtRest && HasEmptyHands);
        if (!customer.IsAlive) yield break;
        GoToPosition(Cafe.ServingTable.StandingPlace.Position);
        var task = taskGeneration.Current;
        yield return WaitUntil(() => destinationReached && IsIdle(), task);
        if (!task.IsCurrent || !customer.IsAlive) yield break;
        TurnTo(customer.HeadTransform);
        yield return Wait.Seconds(.5f);
        yield return WaitUntilIdle(task);
        if (!task.IsCurrent || !customer.IsAlive) yield break;
        hiClip = GameRandom.Pick(greetClips);
        WaveAt(customer.HeadTransform);
    }

    Wait WaitUntilIdle(GenerationCounter.Generation task) => WaitUntil(() => IsIdle(), task);

    public void EncouragePotentialCustomer()
    {
        if (CanWalk()) RunCoroutine(FindAndInviteCustomer());
    }

    IEnumerator<Wait> FindAndInviteCustomer()
    {
        GoToPosition(GetFarthestFloorMark().Position);
        var walk = taskGeneration.Current;
        yield return WaitUntil(() => destinationReached || FindPasserBy() is not null, walk);
        if (!walk.IsCurrent) yield break;

        var task = taskGeneration.StartNew();
        StandStill();
        yield return WaitUntilIdle(task);
        var customer = FindPasserBy();
        if (task.IsCurrent && customer is not null) TurnTo(customer.HeadTransform);
        yield return Wait.NextFrame;
        yield return WaitUntilIdle(task);
        if (!task.IsCurrent) yield break;

        Invite(customer);
        yield return Wait.Seconds(2);
        if (task.IsCurrent) TurnToCamera();
    }

    Transform GetFarthestFloorMark() =>
        Cafe.EncourageCustomersFloorMarks.MaxBy(mark => Vector3.Distance(mark.Position, Transform.Position))!;

    CafeCustomer? FindPasserBy() => GetPotentialCustomerWithinRadius(InvitationDistance);

    /// <summary>Makes an inviting gesture. If there is no customer nearby, a pedestrian further away responds instead.</summary>
    void Invite(CafeCustomer? customer)
    {
        if (GameRandom.Happens(.5f)) PlayGesture("Wave", hiClip);
        else PlayGesture("Encourage", encourageClip);
        if (customer is null) GetPotentialCustomerWithinRadius(CallDistance)?.NextAction();
    }

    /// <summary>
    /// Returns a visible, standing customer within a radius of the waiter, or null if there is none. Not necessarily the nearest one.
    /// </summary>
    public CafeCustomer? GetPotentialCustomerWithinRadius(float radius)
    {
        foreach (var holder in Cafe.CanHoldItemPeople)
        {
            if (holder is not CafeCustomer { IsSeatedOrHopping: false } customer) continue;
            var position = customer.Transform.Position;
            if (!Cafe.behindTheCafe.IsHiding(position) && Vector3.Distance(position, Transform.Position) < radius) return customer;
        }
        return null;
    }
}
