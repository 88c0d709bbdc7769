namespace Mobbi.FoodFun;

/// <summary>Café food, eaten in two bites.</summary>
public class FoodItem : CafeItem
{
    /// <summary>Number of bites in a full portion.</summary>
    const int FullServings = 2;

    /// <summary>Whether the food is ready to serve. If not, the baker takes it to the oven first.</summary>
    public bool IsReadyToServe;

    public Steam? steam;

    /// <summary>3D model of the food after the first bite, or null to shrink the food instead.</summary>
    public Model? bittenModel;

    public bool IsUntouched => servings == FullServings;

    public virtual void ShowBitten()
    {
        if (bittenModel is null) animator.Transform.LocalScale *= .8f;
        else animator.Require<ModelRenderer>().Model = bittenModel;
    }

    public void StartSteam() => steam?.StartSteam();

    public void StopSteam() => steam?.StopSteam();

    protected override void HandleTapOnStation(KitchenStation station)
    {
        if (station is ServingTable table) table.GetClosestAvailableIdleGuest(Transform.Position)?.Eat(this);
        else if (station is not ServingPoint) base.HandleTapOnStation(station);
        else if (Cafe.ArrivedTakeAwayCustomer is { } customer) customer.NextAction();
        else Cafe.Grandchild.GoToActivity(Cafe.StaffTakeAwayServingPoint);
    }
}
