namespace Mobbi.CreativeBuilding.Models;

/// <summary>From the smallest to the largest.</summary>
static class AllModels
{
    public static readonly ModelPlan[] Plans =
        [Duck.Plan, LittleHouse.Plan, Train.Plan, Rocket.Plan, Ship.Plan, FireEngine.Plan, Castle.Plan, Dragon.Plan];
}
