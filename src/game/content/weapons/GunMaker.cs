/*
 * Names the gun makers; GunModel.Name begins with the member's own name.
 */
namespace Game.Content;

public enum GunMaker { Tarvik, Halvard, Osmund, Quillon, Nerith }
