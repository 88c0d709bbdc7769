namespace Mobbi.FoodFun;

/// <summary>Food of the café, which is eaten in two bites.</summary>
public class FoodItem : CafeItem
{
    /// <summary>Number of bites in a whole portion of food.</summary>
    const int FullServings = 2;

    /// <summary>Whether the food can be served. If not, the baker takes it to the oven.</summary>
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
