namespace Mobbi.Deprecated.Orrin;

/// <summary>What older scenes call it.</summary>
public class SortingController : Mobbi.SortingController;
