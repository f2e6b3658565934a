/*
 * Member names are sent to analytics as text, so renaming one changes the reported "type".
 */
namespace Game.Backend;

public enum ResourceType { Gold, Money, Xp, Mines, Grenades, MedKits, Corn }
