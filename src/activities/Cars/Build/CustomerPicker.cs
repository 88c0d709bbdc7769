namespace Mobbi.Cars;

/// <summary>Picks random customers for the workshop, but never the same one twice in a row.</summary>
sealed class CustomerPicker
{
    /// <summary>Maximum number of entries in <see cref="previousCustomers"/>.</summary>
    const int RecentCustomerCount = 2;

    /// <summary>Prefabs excluded from the next pick: those of the very first and the latest customer.</summary>
    readonly List<BuildACarCustomer> previousCustomers = [];

    /// <summary>Returns a random prefab for the next customer.</summary>
    /// <param name="customers">Prefabs of all customers. At least three are required.</param>
    public BuildACarCustomer RandomCustomer(IEnumerable<BuildACarCustomer> customers)
    {
        var customer = customers.Except(previousCustomers).RandomElement()!;
        if (previousCustomers.Count >= RecentCustomerCount) previousCustomers.RemoveAt(previousCustomers.Count - 1);
        previousCustomers.Add(customer);
        return customer;
    }
}
