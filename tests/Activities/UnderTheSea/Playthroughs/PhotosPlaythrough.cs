using static Mobbi.UnderTheSea.SnapHappySeaController;

namespace Mobbi.UnderTheSea.Tests;

/// <summary>
/// Automated playthrough of the underwater photo scene: waits for each of the four kinds of visiting animals, takes a photo, and plays with
/// the animal.
/// </summary>
sealed class PhotosPlaythrough() : Playthrough("UnderTheSea/Photos")
{
    const int AnimalKinds = 4;

    const int MaxChases = 8;

    SnapHappySeaController sea = null!;
    int chases;

    SnapHappyDiver Diver => sea.snapHappyDiver;

    protected override void Play()
    {
        sea = Require<SnapHappySeaController>();
        HashSet<AnimalChoice> met = [];
        RepeatUntil("all four have been met", () => met.Count == AnimalKinds, () =>
        {
            var kind = sea.ActiveAnimalChoice;
            if (kind == AnimalChoice.Invalid || met.Contains(kind) || !PlayWith(kind)) return;
            met.Add(kind);
            bool isFirst = met.Count == 1;
            ShowPhoto(isFirst);
        }, timeout: 400);
        RepeatUntil("a photo is shown", () => Diver.PhotoCheck() > 0, () => Tap(Diver));
        Wait(.8f);
        WaitForReward("all four are in the album", () => Diver.PhotoCheck() > 0);
    }

    // Plays with the animal that visits the scene. Returns false if the attempt failed and must be repeated.
    bool PlayWith(AnimalChoice kind) => kind switch
    {
        AnimalChoice.AdultWhale => PlayWithWhale(sea.AdultWhaleCameoRef!),
        AnimalChoice.BabyWhale => PlayWithBabyWhale(sea.BabyWhaleCameoRef!),
        AnimalChoice.TropicalFish => GatherSchool(sea.schoolOfFishCameo),
        _ => FindHidingFish(sea.BossyFishCameoRef!),
    };

    void ShowPhoto(bool takesScreenshot)
    {
        if (!CanTouch(Diver) || !Diver.IsInteractable) return;
        Tap(Diver);
        Wait(1.2f);
        if (Diver.PhotoCheck() > 0 && takesScreenshot) TakeScreenshot("A photo");
    }

    bool PlayWithWhale(AdultWhaleCameo whale)
    {
        if (!TryFeed(whale)) return false;
        MakeItSpout(whale);
        BumpInto(whale);
        return true;
    }

    bool TryFeed(AdultWhaleCameo whale)
    {
        const float FoodZ = -4.2f;
        if (!CanFeed()) return false;
        bool popsBlockFirst = PickRandom(false, true);
        if (popsBlockFirst)
        {
            PopBlock();
            if (!CanFeed()) return false;
        }
        var finger = Press("Food box").MoveTo(Target.Point(() => whale.mouthPoint.Position with { Z = FoodZ }, "the mouth"), seconds: 1);
        TakeScreenshot("The whale is fed");
        finger.Lift();
        // The whale cannot leave while it is eating.
        bool isEating = !whale.CanExit;
        return isEating;

        bool CanFeed() => whale.IsAvailable && CanTouch("Food box");
    }

    void PopBlock()
    {
        Tap("Food box");
        Wait(.8f);
        TakeScreenshot("A block pops out");
        if (FindAll<FeedingBlock>().Find(block => CanTouch(block)) is { } block) Tap(block);
    }

    // Taps the whale until it spouts. Each tap makes the whale either belch or spout, at random.
    void MakeItSpout(AdultWhaleCameo whale)
    {
        var spout = whale.squirtingWater.Object;
        RepeatUntil("the whale spouts", () => spout.IsActive, () =>
        {
            if (whale.IsAvailable) Tap(whale);
        });
        Wait(.5f);
        TakeScreenshot("There she blows");
    }

    // Drags the diver against the whale, and releases her while she is knocked back. Fails if the diver cannot be dragged again afterwards.
    void BumpInto(AdultWhaleCameo whale)
    {
        WaitUntil("the whale has swallowed", () => whale.IsAvailable && Diver.IsInteractable);
        if (!CanTouch(Diver) || !CanSee(whale)) return;
        Drag(Diver, onto: whale, holdSeconds: .1f);
        WaitUntil("the diver has recovered", () => Diver.IsInteractable && CanTouch(Diver));
        var finger = Press(Diver).MoveBy(0, .08f);
        if (!Diver.IsDragged && Diver.IsInteractable) throw Failure("The diver cannot be dragged after a knock-back.");
        finger.Lift();
    }

    bool PlayWithBabyWhale(BabyWhaleCameo babyWhale)
    {
        if (!TryLetBabyWhaleCircleDiver(babyWhale)) return false;
        Wait(2);
        if (!CanReach()) return true;
        Tap(babyWhale);
        Wait(1.5f);
        TakeScreenshot("The baby whale plays");
        WaitUntil("it has played", () => !babyWhale.IsAlive() || babyWhale.IsAvailable);
        if (!CanReach()) return true;
        Flick(babyWhale, 0, .6f, seconds: .5f);
        Wait(1);
        TakeScreenshot("A leap");
        return true;

        bool CanReach() => babyWhale.IsAlive() && CanTouch(babyWhale);
    }

    // Drags the diver to the baby whale, which then swims around her. Returns false if the two cannot meet at the moment.
    bool TryLetBabyWhaleCircleDiver(BabyWhaleCameo babyWhale)
    {
        if (!babyWhale.IsAvailable || !CanSee(babyWhale) || !CanTouch(babyWhale)) return false;
        if (!Diver.IsInteractable || !CanTouch(Diver)) return false;
        Drag(Diver, onto: babyWhale);
        if (Diver.IsInteractable || babyWhale.IsAvailable) return false;
        Wait(.5f);
        TakeScreenshot("The baby whale circles her");
        WaitUntil("the baby whale swims off", () => !babyWhale.IsAlive() || babyWhale.IsAvailable);
        return true;
    }

    bool GatherSchool(TropicalFishSchoolCameo school)
    {
        if (school.IsFirstEntrance) return false;
        if (!school.IsCircling) ChaseFish(school);
        // The fish dance only if they are tapped quickly. After some attempts without a dance, the playthrough continues.
        if (!school.IsCircling)
        {
            chases++;
            return chases == MaxChases;
        }
        Wait(2.5f);
        TakeScreenshot("The ring dance");
        return true;
    }

    // Leads the school with a finger, and then taps each fish until they dance.
    void ChaseFish(TropicalFishSchoolCameo school)
    {
        if (school.School.Find(fish => CanTouch(fish)) is { } leader)
        {
            var finger = Press(leader).MoveTo(Target.OnScreen(.35f, .6f)).MoveTo(Target.OnScreen(.4f, .4f), seconds: 1);
            TakeScreenshot("The others follow");
            finger.Lift();
        }
        foreach (var fish in school.School.ToList())
            if (!school.IsCircling && CanTouch(fish)) Tap(fish);
    }

    bool FindHidingFish(BossyFishCameo fish)
    {
        if (!fish.IsHiding || !fish.CanExit || !CanTouch(fish)) return false;
        Tap(fish);
        Wait(.5f);
        TakeScreenshot("Found!");
        Wait(2);
        if (fish.IsHiding) return false;
        if (CanTouch(fish)) Tap(fish);
        return true;
    }
}
