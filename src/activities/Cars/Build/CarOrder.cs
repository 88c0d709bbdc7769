namespace Mobbi.Cars;

/// <summary>Order of a customer: the car that the player is building for them, with its base and top.</summary>
sealed class CarOrder(BuildACarCustomer customer)
{
    public BuildACarCustomer Customer => customer;

    public BuildACarCarComponentBase? Base { get; set; }

    public BuildACarCarComponentTop? Top { get; set; }

    /// <summary>Whether all car parts chosen so far belong to the customer's dream car.</summary>
    public bool IsDreamBuildPossible { get; set; } = true;

    public bool IsComplete { get; set; }
}
