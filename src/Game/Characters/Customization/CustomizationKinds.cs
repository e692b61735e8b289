namespace Game.Characters.Customization;

/// <summary>How far sleeves or trouser legs reach.</summary>
public enum ItemLength { Short, Medium, Long }

/// <summary>What an item can name to be hidden or shown. Naming the chest or the arms does nothing.</summary>
public enum CustomizationItemVisibility { Head, Chest, Arms, UpperArm, LowerArm, Hand, UpperLeg, LowerLeg, Foot, All }

/// <summary>The shader "bare" has a switch for each: "_Use" and this name.</summary>
public enum SkinPart { Head, Chest, UpperArm, LowerArm, Hand, UpperLeg, Knees, LowerLeg, Ankle, Foot }

public enum Hairs { NONE = -1, Hair01, Hair02, Hair03, Hair04, Hair05, Hair06, Hair07, Hair08 }

/// <summary>The places in the palette of hair colours.</summary>
public enum HairColors { Amarillo, Naranja, MarronClaro, Marron, MarronOscuro, Negro, Blanco, Rosa }

public enum FacialHair { NONE, Barba01, Barba02, Bigote01, Bigote02 }

public enum Tatoos { NONE = -1, TATOO_0, TATTO_1 }
