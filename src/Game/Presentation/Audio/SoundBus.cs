namespace Game.Presentation;

/// <summary>What a sound of the match belongs to: the narrator, the crowd, what happens on the pitch, or music.</summary>
public enum SoundBus { Voice, Amb, Sfx, Music }
