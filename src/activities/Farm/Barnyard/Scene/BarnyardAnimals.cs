namespace Mobbi.Farm;

/// <summary>Adds the barnyard animals to their stalls and perches.</summary>
sealed class BarnyardAnimals(SubScene scene, GM_Controller controller)
{
    readonly GM_Barn barn = controller.barn;

    /// <summary>Pegs onto which the player can drag the animals.</summary>
    BaseSnapPeg[] allPegs = [];

    BaseSnapPeg rightRoofPeg = null!;

    /// <summary>Adds four animals in the stalls, three hens in the loft and the rooster on the roof.</summary>
    public void AddAnimals()
    {
        var balePeg = AddHayBale();
        var leftRoofPeg = AddPerch(-6.6f, 5.3f, .3f, yaw: 125);
        rightRoofPeg = AddPerch(6.6f, 5.3f, .3f, yaw: 235);
        BaseSnapPeg[] roosts = [AddRoost(-2), AddRoost(0), AddRoost(2)];
        BaseSnapPeg[] stalls = [barn.pegMainL, barn.pegMainR, barn.pegStallL, barn.pegStallR];
        allPegs = [.. stalls, balePeg, leftRoofPeg, rightRoofPeg, .. roosts, controller.tractor.driverPeg];
        AddWalkers(balePeg);
        AddPoultry(roosts, leftRoofPeg);
    }

    void AddWalkers(BaseSnapPeg balePeg)
    {
        controller.cow = AddWalker("cow", scale: 1.8f, barn.pegMainL, outside: new(.5f, 0, .8f));
        controller.calf = AddWalker("calf", scale: 1.95f, barn.pegMainR, outside: new(2.2f, 0, .7f));
        controller.lamb = AddWalker("lamb", scale: 2.4f, barn.pegStallL, outside: new(-1.1f, 0, 1), balePeg);
        controller.piglet = AddWalker("piglet", scale: 2.2f, barn.pegStallR, outside: new(3.7f, 0, .6f), balePeg);
    }

    void AddPoultry(BaseSnapPeg[] roosts, BaseSnapPeg leftRoofPeg)
    {
        controller.hens = [.. roosts.Select((roost, i) => AddHen(roost, landingX: 1.2f * i - .4f))];
        controller.rooster = AddBird<Rooster>("rooster", scale: 2.1f, leftRoofPeg, landing: new(-4.8f, 0, -2.2f));
        controller.rooster.animator.Controller = BarnyardAnimators.Rooster;
    }

    BaseSnapPeg AddPerch(float x, float y, float z, float yaw) =>
        barn.Object.AddChild("Perch", new(x, y, z), new(0, yaw, 0)).Add<BaseSnapPeg>();

    /// <summary>Adds a perch in the loft, behind its doorway.</summary>
    BaseSnapPeg AddRoost(float x)
    {
        var perch = AddPerch(x, BarnModel.LoftDoorway.SillHeight, BarnParts.StallDepth, yaw: 180 + 10 * x);
        return BarnParts.LinkToDoor(barn.doorLoft, perch);
    }

    /// <summary>Adds an animal that walks between its stall, its spot in the yard and other pegs.</summary>
    FarmCharacter AddWalker(string species, float scale, BaseSnapPeg stall, Vector3 outside, params BaseSnapPeg[] otherPegs)
    {
        var animal = scene.AddBarnyardAnimal<FarmCharacter>(species, scale, stall, allPegs);
        animal.nextMark = scene.AddMarker($"Yard position of the {species}", outside);
        animal.walkToPegs = [stall, .. otherPegs];
        return animal;
    }

    FarmCharacter AddHen(BaseSnapPeg roost, float landingX) =>
        AddBird<FarmCharacter>("hen", scale: 1.75f, roost, landing: new(landingX, 0, -2));

    /// <summary>Adds a bird that flies between its perch, the right side of the roof and the yard.</summary>
    T AddBird<T>(string species, float scale, BaseSnapPeg perch, Vector3 landing) where T : FarmCharacter, new()
    {
        var bird = scene.AddBarnyardAnimal<T>(species, scale, perch, allPegs);
        bird.landPeg = scene.AddMarker("Landing position", landing, yaw: 170 + 15 * landing.X).Add<BaseSnapPeg>();
        bird.flyToPegs = [perch, rightRoofPeg];
        return bird;
    }

    // Adds a hay bale to the barnyard, and returns the peg on top of it.
    HopPeg AddHayBale()
    {
        var bale = scene.Add(FarmToys.HayBale, new(4.6f, 0, -2.1f), yaw: -14, scale: .8f);
        bale.AddTapResponse(sound: "sfx_hay_rustle");
        bale.Add<Obstacle>().Size = new(3, 1.8f);
        var peg = bale.AddChild("Bale peg", new(0, 1.5f, 0), new(0, 225, 0)).Add<HopPeg>();
        peg.launchMark = scene.AddMarker("Bale launch point", new(3.4f, 0, -1.9f), yaw: 250);
        return peg;
    }
}
