namespace Mobbi.WorldAnimals.Tests;

/// <summary>
/// Automated playthrough of the safari: takes photos, makes the lion roar, and brings the calf to its mother and the cub to the water.
/// </summary>
sealed class SafariPlaythrough() : Playthrough("WorldAnimals/Safari")
{
    SavannaActivityController safari = null!;

    protected override void Play()
    {
        safari = Require<SavannaActivityController>();
        TakePhoto();
        MakeLionRoar();
        BringCalfToMother();
        BringCubToWater();
        MakeBirdFlyUp();
    }

    void TakePhoto()
    {
        var yorra = Require<YorraThePhotographer>();
        RepeatUntil("she is there", () => CanSee(yorra) && yorra.CurrentWalkSpeed == 0, () =>
        {
            // The animal that carries the photographer may have moved out of view.
            if (yorra.Seat?.GetInParents<Animal>() is { } mount && CanTouch(mount)) Drag(mount, onto: Target.OnScreen(.5f, .25f));
            Wait(.3f);
        });
        var hasTakenPhoto = ListenFor("camera_click");
        RepeatUntil("a photo is taken", hasTakenPhoto, () => TapOrClear(yorra));
        Wait(.9f);
        WaitForReward("the photo is shown", IsPhotoShown);
        WaitUntil("it is gone", () => !IsPhotoShown());
    }

    bool IsPhotoShown() => FindAll<UiImage>().Exists(static image => image.Name == "Photo");

    void MakeLionRoar()
    {
        var lion = safari.adultLion;
        var hasRoared = Watch(() => lion.animator.IsInState("Roar"));
        var isPhotographerStartled = Watch(() => safari.yorraThePhotographer.animator.IsInState("Freak"));
        RepeatUntil("the lion roars", hasRoared, () => TapOrClear(lion));
        Wait(.8f);
        WaitForReward("the photographer is startled", isPhotographerStartled);
    }

    void BringCalfToMother()
    {
        var mother = safari.adultGiraffe;
        var calf = safari.babyGiraffe;
        var haveKissed = Watch(() => mother.IsKissing && calf.IsKissing);
        RepeatUntil("they kiss", haveKissed, () => MoveCalfCloser(calf, mother));
        Wait(1.1f);
        TakeScreenshot("A kiss");
        Wait(.3f);
        WaitForReward("a heart rises", () => FindAll<KissHeart>().Count > 0);
    }

    void BringCubToWater()
    {
        var cub = safari.lionCub;
        var hasDrunk = Watch(() => cub.animator.IsInState("Drink"));
        RepeatUntil("the cub drinks", hasDrunk, () =>
        {
            if (!cub.IsCloseToWater() && CanTouch(cub)) Drag(cub, onto: Target.Point(() => new(2.7f, .5f, -1.5f), "the water"));
            else if (cub.IsIdle()) TapOrClear(cub);
            Wait(1.5f);
        });
        TakeScreenshot("The cub drinks");
        var croc = Require<Crocodile>();
        WaitUntil("the crocodile looks out", () => croc.peekValue > .8f);
        TakeScreenshot("Who looks out of the water?");
    }

    void MakeBirdFlyUp()
    {
        var bird = Require<YellowBird>();
        RepeatUntil("the bird flies up", () => bird.State == YellowBird.BirdState.FlyingToTarget, () =>
        {
            // The bird does not return while an animal sits on its perch.
            var sitter = bird.activePeg?.AttachedItemAsAnimal;
            if (sitter is not null && CanTouch(sitter)) Drag(sitter, onto: Target.OnScreen(.5f, .15f));
            else TapOrClear(sitter ?? bird);
        });
    }

    /// <summary>Puts the calf in front of its mother. If there is no space, moves the mother first.</summary>
    void MoveCalfCloser(GiraffeCalf calf, GiraffeAdult mother)
    {
        const float KissDistance = 3;
        const float MaxX = 4.5f;
        if (calf.CurrentWalkSpeed > 0 || !calf.IsIdle()) return;
        float offset = mother.Transform.Forward.X >= 0 ? KissDistance : -KissDistance;
        bool hasSpace = MathF.Abs(mother.Transform.Position.X + offset) <= MaxX;
        var besideMother = Target.Point(() => mother.Transform.Position.Add(x: offset, y: .9f), "beside its mother");
        if (!hasSpace) Drag(mother, onto: Target.OnScreen(.5f, .4f));
        else if (CanTouch(calf)) Drag(calf, onto: besideMother);
        else TapOrClear(calf);
        Wait(.3f);
    }

    /// <summary>Taps a component. If an animal covers it, drags the animal away instead.</summary>
    void TapOrClear(Component component)
    {
        if (CanTouch(component)) Tap(component);
        else if (ObjectInFrontOf(component)?.Get<Animal>() is { } other && other != component)
            Drag(other, onto: Target.OnScreen(PickRandom(.15f, .5f, .62f), .15f));
        Wait(.4f);
    }
}
