namespace Quillmark.Crosspromo;

/// <summary>Another app of ours.</summary>
public interface IProduct
{
    string Name { get; }

    /// <summary>By which the store knows it.</summary>
    string BundleId { get; }
}
