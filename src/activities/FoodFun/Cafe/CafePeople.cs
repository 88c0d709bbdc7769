using static Mobbi.FoodFun.FoodFunSubScene;

namespace Mobbi.FoodFun;

/// <summary>Creates the café staff and the customer prefabs.</summary>
static class CafePeople
{
    /// <summary>Adds the baker, who starts out in the kitchen.</summary>
    public static BakingStaff AddBaker(CafeScene scene)
    {
        var granny = Characters.Grandmother.DressedAs(Characters.Baker);
        var baker = scene.AddWalkingPerson<BakingStaff>(granny, new(-2.8f, 0, .6f), yaw: 190);
        baker.Object.Name = "Baker";
        baker.whistleClips = [Sound.GetClip("vo_whistle_idle")];
        baker.effortBeginClip = GetSpokenWord(granny, "effort_start");
        baker.effortEndClip = GetSpokenWord(granny, "relief");
        return baker;
    }

    /// <summary>Adds the waiter, who starts out in front of the table, so that customers can pass behind him.</summary>
    public static WaitingStaff AddWaiter(CafeScene scene)
    {
        var boy = Characters.Ravi.DressedAs(Characters.Waiter);
        var waiter = scene.AddWalkingPerson<WaitingStaff>(boy, new(1.8f, 0, -1.1f), yaw: 200);
        waiter.Object.Name = "Waiter";
        waiter.holdsDrinksHigh = true;
        waiter.greetClips = [GetSpokenWord(boy, "hello"), GetSpokenWord(boy, "hey")];
        waiter.impatientClip = GetSpokenWord(boy, "sigh");
        waiter.encourageClip = GetSpokenWord(boy, "calling");
        waiter.encourageToConsumeClip = GetSpokenWord(boy, "yum");
        return waiter;
    }

    /// <summary>Adds the customer prefabs. Only adults are used as car drivers.</summary>
    public static void AddCustomers(CafeScene scene, CornerCafeActivityController cafe)
    {
        Appearance[] appearances =
        [
            Characters.Amara, Characters.Leo, Characters.Layla, Characters.Mei, Characters.Singh, Characters.Noor,
            Characters.Grandfather, Characters.Postie,
        ];
        cafe.pedestrianPrefabs = [.. appearances.Select(appearance => AddCustomerTemplate(scene, appearance))];
        cafe.driverPrefabs = [.. cafe.pedestrianPrefabs.Where((_, i) => !appearances[i].Age.IsChild)];
    }

    static SceneObject AddCustomerTemplate(CafeScene scene, Appearance appearance)
    {
        var customer = scene.AddWalkingPerson<CafeCustomer>(appearance, default, yaw: 0);
        customer.Object.IsActive = false;
        customer.holdsDrinksHigh = appearance.Age.IsChild;
        customer.eatingParticles = customer.Object.AddCrumbs();
        customer.munchClip = Sound.GetClip("munch_long");
        customer.sipClip = GetSpokenWord(appearance, "drink");
        customer.burpClip = GetSpokenWord(appearance, "burp");
        customer.drinkAhhClip = GetSpokenWord(appearance, "relief");
        customer.tastyClips = [GetSpokenWord(appearance, "yum"), GetSpokenWord(appearance, "tasty")];
        return customer.Object;
    }
}
