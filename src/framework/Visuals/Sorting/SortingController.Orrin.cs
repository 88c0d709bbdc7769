namespace Mobbi.Deprecated.Orrin;

/// <summary>The same by the name that older scenes use.</summary>
public class SortingController : Mobbi.SortingController;
