namespace Game.Minigames;

/// <summary>A playing card on the table.</summary>
public sealed class WhatCard : Component
{
    /// <summary>What it counts.</summary>
    public int cardNumber { get; init; }
}
