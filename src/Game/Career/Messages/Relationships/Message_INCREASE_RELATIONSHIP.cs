namespace Game.Career.Messages;

/// <summary>A relationship gains ten points.</summary>
public sealed class Message_INCREASE_RELATIONSHIP(MSG_Locations loc, string ptext, string relationship)
    : RelationshipNotice(MSG_Types.RELATIONSHIP_INCREASE, loc, ptext, relationship, "K_RelationshipIncreaseTitle", points: 10);
