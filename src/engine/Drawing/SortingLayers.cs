namespace Toybox;

/// <summary>
/// Sorting layers for flat and transparent renderers, from back to front. Undefined names count as <see cref="Default"/>.
/// </summary>
public static class SortingLayers
{
    public const string Default = "Default";

    static readonly Dictionary<string, int> ranks = new(StringComparer.Ordinal) { [Default] = 0 };

    /// <summary>
    /// Defines all sorting layers, from back to front. <see cref="Default"/> keeps rank 0, so layers before it have negative ranks.
    /// </summary>
    public static void Define(params ReadOnlySpan<string> backToFront)
    {
        int defaultIndex = Math.Max(backToFront.IndexOf(Default), 0);
        ranks.Clear();
        ranks[Default] = 0;
        for (int i = 0; i < backToFront.Length; i++) ranks[backToFront[i]] = i - defaultIndex;
    }

    internal static int RankOf(string name) => ReferenceEquals(name, Default) ? 0 : ranks.GetValueOrDefault(name);
}
