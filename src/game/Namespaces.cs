namespace Game.I18n { }
