namespace Mobbi.ConstructionSite;

/// <summary>Visit of a worker to the lunch table. He finds a seat, takes bites of his meal, and rests in between.</summary>
sealed class TableVisit(WorkerAtLunch worker)
{
    /// <summary>Duration of a bite, in seconds.</summary>
    const float BiteSeconds = 2.5f;

    CharacterTask? bite;

    /// <summary>Whether the worker is taking a bite.</summary>
    public bool IsEating => bite is { IsRunning: true };

    /// <summary>Number of bites that the worker has taken during his lunch break.</summary>
    public int BitesTaken { get; private set; }

    /// <summary>Makes the worker take a bite of the meal in his hands.</summary>
    public void TakeBite(FoodItem meal) => bite = worker.StartTask(_ => Eat(meal));

    IEnumerator<Wait> Eat(FoodItem meal)
    {
        worker.animator.SetTrigger("Eat");
        worker.PlayVoice(worker.munchClip);
        yield return worker.Over(BiteSeconds, _ => worker.SetHolding(true), asLongAs: () => worker.HeldFood == meal);
        if (worker.HeldFood == meal)
        {
            BitesTaken++;
            meal.TakeBite();
            if (meal.servings < 1) worker.FinishFood(meal);
            else worker.PutFoodOnTable(meal);
            worker.ReleaseItem();
        }
        Rest();
    }

    /// <summary>Coroutine of a task in which the worker sits down at the table as soon as a seat is free, and continues his meal.</summary>
    public IEnumerator<Wait> SitBehindTableCoroutine(CharacterTask task)
    {
        TimeForBreakActivityController.Instance.foodStall.RemoveWorkerFromQueue(worker);
        yield return task.WaitUntilReady();
        if (worker.SnapPeg is null)
        {
            SeatSearch search = new(worker);
            while (search.ReachedSeat is null)
            {
                search.WalkOn();
                yield return Wait.NextFrame;
                search.ChooseSeat();
            }
            worker.LeaveGround();
            yield return task.HopOnto(search.ReachedSeat, WorkerAtLunch.HopOntoSeat);
        }
        if (worker.HeldFood is { } meal) worker.Eat(meal);
        else Rest();
    }

    /// <summary>Makes the worker look at the camera. If he is full, he goes to the toilet after a few seconds.</summary>
    public void Rest()
    {
        const float MinToiletDelay = 3;
        const float MaxToiletDelay = 8;
        worker.SetTemporaryObjectOfInterest(Camera.GetCameraOf(worker).Transform, timeOut: 3, overrideCurrent: true);
        if (worker.IsFed()) worker.GoUseToilet(GameRandom.Range(MinToiletDelay, MaxToiletDelay));
    }
}
