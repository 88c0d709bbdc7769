namespace Mobbi.DoctorDoctor;

/// <summary>What is wrong with a patient, and also the item that cures it.</summary>
enum Ailment { Eyes, Nausea, Spots, Scrapes, Breaks }
