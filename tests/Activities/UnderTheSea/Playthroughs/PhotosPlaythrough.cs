using static Mobbi.UnderTheSea.SnapHappySeaController;

namespace Mobbi.UnderTheSea.Tests;

/// <summary>
/// Automated playthrough of the underwater photo scene: waits for each of the four kinds of visiting animals, takes a photo, and plays with
/// the animal.
/// </summary>
sealed class PhotosPlaythrough() : Playthrough("UnderTheSea/Photos")
{
    int chases;

    protected override void Play()
    {
        var sea = Require<SnapHappySeaController>();
        HashSet<AnimalChoice> met = [AnimalChoice.Invalid];
        RepeatUntil("all four have been met", () => met.Count == 5, () =>
        {
            var kind = sea.ActiveAnimalChoice;
            if (met.Contains(kind) || !PlayWith(kind)) return;
            met.Add(kind);
            if (!CanTouch(sea.snapHappyDiver) || !sea.snapHappyDiver.IsInteractable) return;
            Tap(sea.snapHappyDiver);
            Wait(1.2f);
            if (sea.snapHappyDiver.PhotoCheck() > 0 && met.Count == 2) TakeScreenshot("A photo");
        }, timeout: 400);
        RepeatUntil("a photo is shown", () => sea.snapHappyDiver.PhotoCheck() > 0, () => Tap(sea.snapHappyDiver));
        Wait(.8f);
        WaitForReward("all four are in the album", () => sea.snapHappyDiver.PhotoCheck() > 0);

        bool PlayWith(AnimalChoice kind) => kind switch
        {
            AnimalChoice.AdultWhale => PlayWithWhale(sea.AdultWhaleCameoRef!),
            AnimalChoice.BabyWhale => TryTease(sea.BabyWhaleCameoRef!),
            AnimalChoice.TropicalFish => GatherSchool(sea.schoolOfFishCameo),
            _ => FindHidingFish(sea.BossyFishCameoRef!),
        };
    }

    bool PlayWithWhale(AdultWhaleCameo whale)
    {
        if (!TryFeed(whale)) return false;
        MakeItSpout(whale);
        BumpInto(whale, Require<SnapHappyDiver>());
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
    void BumpInto(AdultWhaleCameo whale, SnapHappyDiver diver)
    {
        WaitUntil("the whale has swallowed", () => whale.IsAvailable && diver.IsInteractable);
        if (!CanTouch(diver) || !CanSee(whale)) return;
        Drag(diver, onto: whale, holdSeconds: .1f);
        WaitUntil("the diver has recovered", () => diver.IsInteractable && CanTouch(diver));
        var finger = Press(diver).MoveBy(0, .08f);
        if (!diver.IsDragged && diver.IsInteractable) throw Failure("The diver cannot be dragged after a knock-back.");
        finger.Lift();
    }

    bool TryTease(BabyWhaleCameo calf)
    {
        if (!calf.IsAvailable || !CanSee(calf) || !CanTouch(calf)) return false;
        var diver = Require<SnapHappyDiver>();
        if (!diver.IsInteractable || !CanTouch(diver)) return false;
        Drag(diver, onto: calf);
        if (diver.IsInteractable || calf.IsAvailable) return false;
        Wait(.5f);
        TakeScreenshot("The calf circles her");
        WaitUntil("the calf swims off", () => !calf.IsAlive() || calf.IsAvailable);
        Wait(2);
        if (!calf.IsAlive() || !CanTouch(calf)) return true;
        Tap(calf);
        Wait(1.5f);
        TakeScreenshot("The calf plays");
        WaitUntil("it has played", () => !calf.IsAlive() || calf.IsAvailable);
        if (!calf.IsAlive() || !CanTouch(calf)) return true;
        Flick(calf, 0, .6f, seconds: .5f);
        Wait(1);
        TakeScreenshot("A leap");
        return true;
    }

    bool GatherSchool(TropicalFishSchoolCameo school)
    {
        if (school.IsFirstEntrance) return false;
        if (!school.IsCircling && school.School.Find(fish => CanTouch(fish)) is { } leader)
        {
            var finger = Press(leader).MoveTo(Target.OnScreen(.35f, .6f)).MoveTo(Target.OnScreen(.4f, .4f), seconds: 1);
            TakeScreenshot("The others follow");
            finger.Lift();
        }
        foreach (var fish in school.School.ToList())
            if (!school.IsCircling && CanTouch(fish)) Tap(fish);
        // The fish dance only if they are tapped quickly. After eight attempts without a dance, the playthrough continues.
        if (!school.IsCircling)
        {
            chases++;
            return chases == 8;
        }
        Wait(2.5f);
        TakeScreenshot("The ring dance");
        return true;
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
