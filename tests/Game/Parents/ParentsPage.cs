namespace Toybox.Game.Tests;

/// <summary>Pages of the parents' area, in the order of their tabs.</summary>
enum ParentsPage { Information, Settings, Reports, Help }
