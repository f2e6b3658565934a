/*
 * Figure.Wear keeps one view per bone for each of these kinds.
 */
namespace Game.Content;

public enum OutfitSlot { Head, Face, Body, Legs, Backpack, Suit }
