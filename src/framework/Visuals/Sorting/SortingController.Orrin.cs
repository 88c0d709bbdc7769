namespace Mobbi.Deprecated.Orrin;

/// <summary>Alias of <see cref="Mobbi.SortingController"/> for older scenes.</summary>
public class SortingController : Mobbi.SortingController;
